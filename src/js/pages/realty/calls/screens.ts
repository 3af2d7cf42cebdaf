import { registerScreens } from '@/services/navigation';

registerScreens({ ObjectRealtyCalls: () => import('./ObjectRealtyCalls') });
