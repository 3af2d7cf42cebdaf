import { knobs, storyOf } from '@/base/story';
import { DefaultChips } from './DefaultChips';

export default storyOf('Components', 'DefaultChips', () => (
  <DefaultChips
    title={knobs.text('title', 'Избранное')}
    count={knobs.number('count', 3)}
    focused={knobs.boolean('focused', false)}
    iconName="Favorite"
    onPress={() => undefined}
  />
));
