import { knobs, storyOf } from '@/base/story';
import { DefaultOptionCell } from './DefaultOptionCell';

const states = ['enabled', 'pressed', 'focused'] as const;

export default storyOf('Components', 'DefaultOptionCell', () => {
  const couldDelete = knobs.boolean('couldDelete', true);
  const visible = knobs.boolean('visible', true);
  const subText = knobs.text('subText', 'subText');
  const text = knobs.text('text', 'text');
  const size = knobs.number('iconSize', 24);
  const Stroke = knobs.text('iconColor', 'text');
  const avatar = knobs.text('avatarUrl', '1');
  const state = knobs.arrayItem('state', 0, states).value;
  if (!visible) return null;
  return (
    <DefaultOptionCell
      state={state}
      Text={{ title: text }}
      subTitle={{ text: subText }}
      iconProps={{ name: 'ArrowUp', width: size, height: size, Stroke }}
      couldDelete={couldDelete}
      avatar={avatar}
    />
  );
});
