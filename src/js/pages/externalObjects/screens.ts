import { withMapSheet } from '@/eav/clusters/sheet';
import { registerScreens } from '@/services/navigation';

registerScreens({
  ExternalObjectPageList: withMapSheet(() => import('./ExternalObjectPageList')),
  ExternalObjectCreationObjectRealtyPage: () => import('./ExternalObjectCreationObjectRealtyPage'),
});
