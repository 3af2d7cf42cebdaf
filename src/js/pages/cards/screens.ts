import { registerScreens } from '@/services/navigation';

registerScreens({
  EavModelDetailPage: () => import('./EavModelDetailPage'),
  NewEavCardServiceInformation: () => import('./NewEavCardServiceInformation'),
});
