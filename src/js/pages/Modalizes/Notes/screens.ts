import { registerScreens } from '@/services/navigation';

registerScreens({
  TextModalize: () => import('./TextModalize'),
  InformationParamsModalize: () => import('./InformationParamsModalize'),
  FlashListModalize: () => import('./FlashListModalize'),
});
