import { knobs, storyOf } from '@/base/story';
import { drawings, type SvgImageName } from './drawings';
import { SvgImageHint } from './SvgImageHint';

export default storyOf('Components', 'SvgImageHint', () => (
  <SvgImageHint
    imageName={knobs.arrayItem('imageName', 0, Object.keys(drawings) as SvgImageName[]).value}
    text={knobs.text('text', 'Ничего не найдено, попробуйте другой поисковой запрос')}
  />
));
