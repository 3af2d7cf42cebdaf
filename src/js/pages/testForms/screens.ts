import { registerScreens } from '@/services/navigation';

registerScreens({
  TestCreationFormGenerator: () => import('./TestCreationFormGenerator'),
  TestFilterFormGenerator: () => import('./TestFilterFormGenerator'),
  TestImageField: () => import('./TestImageField'),
  TestClustersYaMap: () => import('./TestClustersYaMap'),
  TestNavigationScreen: () => import('./TestNavigationScreen'),
});
