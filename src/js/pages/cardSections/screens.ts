import { registerScreens } from '@/services/navigation';

registerScreens({
  EavRelationBlock: () => import('./EavRelationBlock'),
  EavModelDocs: () => import('./EavModelDocs'),
  EavModelComments: () => import('./EavModelComments'),
});
