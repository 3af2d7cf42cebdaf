import { storyOf } from '@/base/story';
import { PhoneInputModel } from '@/eav/forms';
import { inputStory } from '../frame/inputStory';

export default storyOf('Components', 'PhoneInput', inputStory(PhoneInputModel, 'Введите номер телефона'));
