import { registerScreens } from '@/services/navigation';

registerScreens({
  TextValueInputModalize: () => import('./TextValueInputModalize'),
  NumberValueInputModalize: () => import('./NumberValueInputModalize'),
  PhoneInputModalize: () => import('./PhoneInputModalize'),
});
