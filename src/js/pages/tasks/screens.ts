import { registerScreens } from '@/services/navigation';

registerScreens({ BottomTabTasksList: () => import('./BottomTabTasksList') });
