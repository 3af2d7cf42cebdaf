import { useMemo } from 'react';
import { knobs, storyOf } from '@/base/story';
import { ColorTheme } from '@/theme';
import { ColorfulTag } from './ColorfulTag';
import type { ColorfulTagSize } from './ColorfulTag.styles';
import { ColorfulTagModel } from './ColorfulTagModel';

const colors = [
  {},
  { backgroundColor: ColorTheme.Green_50, textColor: ColorTheme.Green_600 },
  { backgroundColor: ColorTheme.Red_50, textColor: ColorTheme.TEXT_ERROR_PRIMARY },
];
const sizes: ColorfulTagSize[] = ['Small', 'Medium', 'Large'];

export default storyOf('Components', 'ColorfulTag', () => {
  const text = knobs.text('text', 'Новая заявка');
  const color = knobs.arrayItem('colors', 0, colors).value;
  const model = useMemo(() => new ColorfulTagModel({ text, ...color }), [text, color]);
  return <ColorfulTag model={model} size={knobs.arrayItem('size', 1, sizes).value} />;
});
