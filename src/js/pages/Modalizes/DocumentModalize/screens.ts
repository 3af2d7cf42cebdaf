import { registerScreens } from '@/services/navigation';

registerScreens({ DocumentModalize: () => import('./DocumentModalize') });
