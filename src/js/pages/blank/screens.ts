import { registerScreens } from '@/services/navigation';

registerScreens({ Blank: () => import('./Blank') });
