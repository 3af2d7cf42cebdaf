import { registerScreens } from '@/services/navigation';

registerScreens({ ImagesListModalize: () => import('./ImagesListModalize') });
