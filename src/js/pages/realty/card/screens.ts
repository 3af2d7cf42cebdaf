import { registerScreens } from '@/services/navigation';

registerScreens({ ObjectRealtyCardDetail: () => import('./ObjectRealtyCardDetail') });
