import { storyOf } from '@/base/story';

/** Empty: the field can be seen on a bid's card. */
export default storyOf('Components', 'RelationFieldComponent', () => null);
