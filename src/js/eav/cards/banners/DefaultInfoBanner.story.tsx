import { knobs, storyOf } from '@/base/story';
import { AbstractInfoModel } from './AbstractInfoModel';
import { DefaultInfoBanner } from './DefaultInfoBanner';

export default storyOf('Components', 'BannerInfo', () => {
  const description = knobs.text(
    'description',
    'Создайте объект и пройдите модерацию, чтобы он начал рекламироваться',
  );
  const label = knobs.text('label', 'Активируйте поток покупателей');
  const actionLabel = knobs.text('actionLabel', 'Создать объект');
  const model = new AbstractInfoModel({
    label,
    description,
    actionLabel,
    backgroundColor: 'blue',
    iconName: 'Building',
  });
  return <DefaultInfoBanner model={model} />;
});
