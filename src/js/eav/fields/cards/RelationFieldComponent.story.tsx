import { storyOf } from '@/base/story';

/** Empty: the field itself is to be seen on a bid's card. */
export default storyOf('Components', 'RelationFieldComponent', () => null);
