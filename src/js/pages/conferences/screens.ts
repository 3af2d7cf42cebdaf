import { registerScreens } from '@/services/navigation';

registerScreens({ ConferencesList: () => import('./ConferencesList') });
