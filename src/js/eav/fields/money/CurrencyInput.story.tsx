import { storyOf } from '@/base/story';
import { CurrencyInputModel } from '@/eav/forms';
import { inputStory } from '../frame/inputStory';

export default storyOf('Components', 'CurrencyInput', inputStory(CurrencyInputModel, 'Укажите цену'));
