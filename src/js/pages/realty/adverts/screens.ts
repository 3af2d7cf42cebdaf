import { registerScreens } from '@/services/navigation';

registerScreens({ ObjectRealtyAddList: () => import('./ObjectRealtyAddList') });
