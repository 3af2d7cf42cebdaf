import { registerScreens } from '@/services/navigation';

registerScreens({ DefaultMapValueViewPage: () => import('./DefaultMapValueViewPage') });
