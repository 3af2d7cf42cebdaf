import { registerScreens } from '@/services/navigation';

registerScreens({ DialogModalize: () => import('./DialogModalize') });
