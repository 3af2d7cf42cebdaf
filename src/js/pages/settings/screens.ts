import { registerScreens } from '@/services/navigation';

registerScreens({ MainUserSettings: () => import('./MainUserSettings') });
