import { registerScreens } from '@/services/navigation';

registerScreens({ ToastMessage: () => import('./ToastMessage') }, 'nothing');
