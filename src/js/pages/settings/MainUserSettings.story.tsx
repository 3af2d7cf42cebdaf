import { storyOf } from '@/base/story';
import MainUserSettings from './MainUserSettings';

export default storyOf('Page', 'MainUserSettings', () => <MainUserSettings />);
