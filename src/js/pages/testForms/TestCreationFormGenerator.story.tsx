import { knobs, storyOf } from '@/base/story';
import TestCreationFormGenerator from './TestCreationFormGenerator';

export default storyOf('Page', 'TestCreationFormGenerator', () => (
  <TestCreationFormGenerator recordId={knobs.number('id', 1)} />
));
