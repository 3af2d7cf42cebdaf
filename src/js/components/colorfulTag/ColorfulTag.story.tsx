import { knobs, storyOf } from '@/base/story';
import { ColorTheme } from '@/theme';
import { ColorfulTag } from './ColorfulTag';
import type { ColorfulTagSize } from './ColorfulTag.styles';
import { ColorfulTagModel } from './ColorfulTagModel';

type ColorName = keyof typeof ColorTheme;

const sizes: ColorfulTagSize[] = ['Small', 'Medium', 'Large'];
const names = Object.keys(ColorTheme) as ColorName[];

const colorKnob = (title: string, initial: ColorName) =>
  ColorTheme[knobs.arrayItem(title, names.indexOf(initial), names).value];

export default storyOf('Components', 'ColorfullTag', () => {
  const size = knobs.arrayItem('size', 0, sizes).value;
  const model = new ColorfulTagModel({
    backgroundColor: colorKnob('backgroundColor', 'Red_600P'),
    textColor: colorKnob('textColor', 'LIGHT_RED'),
    text: knobs.text('text', 'ColorfullTag'),
  });
  return (
    knobs.boolean('visible', true) && (
      <ColorfulTag model={model} size={size} style={{ alignSelf: 'flex-start', margin: 8 }} />
    )
  );
});
