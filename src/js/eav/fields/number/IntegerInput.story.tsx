import { storyOf } from '@/base/story';
import { IntegerInputModel } from '@/eav/forms';
import { inputStory } from '../frame/inputStory';

export default storyOf('Components', 'IntegerInput', inputStory(IntegerInputModel, 'Укажите цену'));
