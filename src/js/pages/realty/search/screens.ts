import { withMapSheet } from '@/eav/clusters/sheet';
import { registerScreens } from '@/services/navigation';

registerScreens({ ObjectRealityList: withMapSheet(() => import('./ObjectRealityList')) });
