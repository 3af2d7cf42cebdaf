import { registerScreens } from '@/services/navigation';

registerScreens({ Preview: () => import('./Preview') }, 'nothing');
