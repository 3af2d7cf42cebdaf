import { registerScreens } from '@/services/navigation';

registerScreens({
  NewsPageList: () => import('./NewsPageList'),
  NewsPageModelDetail: () => import('./NewsPageModelDetail'),
});
