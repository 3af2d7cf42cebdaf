import { registerScreens } from '@/services/navigation';

registerScreens({
  ActionSheetModalize: () => import('./ActionSheetModalize'),
  IndependentPickInSectionActionSheetModalize: () => import('./IndependentPickInSectionActionSheetModalize'),
});
