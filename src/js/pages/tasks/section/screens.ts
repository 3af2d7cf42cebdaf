import { registerScreens } from '@/services/navigation';

registerScreens({
  EavModelTaskList: () => import('./EavModelTaskList'),
  EavModelTaskInit: () => import('./EavModelTaskInit'),
});
