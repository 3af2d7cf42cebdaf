import { withMapSheet } from '@/eav/clusters/sheet';
import { registerScreens } from '@/services/navigation';

registerScreens({
  NewBuildingPageList: withMapSheet(() => import('./NewBuildingPageList')),
  NewBuildingModeDetail: () => import('./NewBuildingModeDetail'),
  NewBuildingPageCreation: () => import('./NewBuildingPageCreation'),
});
