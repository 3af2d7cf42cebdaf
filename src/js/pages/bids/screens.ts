import { registerScreens } from '@/services/navigation';

registerScreens({
  BidList: () => import('./BidPageList'),
  BidAddContactResult: () => import('./result/BidAddContactResult'),
  BidSuccessfulClose: () => import('./closing/BidSuccessfulClose'),
  BidPageCreation: () => import('./creation/BidPageCreation'),
});
