import { registerScreens } from '@/services/navigation';

registerScreens({
  sendToModerationModalize: () => import('./AbstractObjectRealtyModalize'),
  FailedModerationModalize: () => import('./FailedObjectRealtyModerationModalize'),
  FixFieldModerationModalize: () => import('./FixFieldsModerationModalize'),
});
