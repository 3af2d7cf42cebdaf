import { registerScreens } from '@/services/navigation';

registerScreens({ EavListSort: () => import('./EavListSort') });
