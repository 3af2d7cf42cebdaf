import { registerScreens } from '@/services/navigation';

registerScreens({ DefaultLoaderModalize: () => import('./DefaultLoaderModalize') });
