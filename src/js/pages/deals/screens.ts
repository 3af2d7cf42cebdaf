import { registerScreens } from '@/services/navigation';

registerScreens({
  DealsModelDetail: () => import('./DealsModelDetail'),
  DealsPageCreation: () => import('./DealsPageCreation'),
});
