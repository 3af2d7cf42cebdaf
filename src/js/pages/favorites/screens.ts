import { registerScreens } from '@/services/navigation';

registerScreens({ FavoritePageList: () => import('./FavoritePageList') });
