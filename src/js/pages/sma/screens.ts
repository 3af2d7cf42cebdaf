import { registerScreens } from '@/services/navigation';

registerScreens({
  SmaPageList: () => import('./SmaPageList'),
  SmaPageDetail: () => import('./SmaPageDetail'),
});
