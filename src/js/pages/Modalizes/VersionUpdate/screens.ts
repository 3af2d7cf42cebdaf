import { registerScreens } from '@/services/navigation';

registerScreens({ VersionUpdateModalize: () => import('./VersionUpdateModalize') });
