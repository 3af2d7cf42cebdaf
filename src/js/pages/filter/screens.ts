import { registerScreens } from '@/services/navigation';

registerScreens({ EavFilterPageWrapper: () => import('./EavFilterPageWrapper') });
