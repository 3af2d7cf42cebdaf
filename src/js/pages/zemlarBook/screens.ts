import { registerScreens } from '@/services/navigation';

registerScreens(
  {
    ZemlarBookList: () => import('./ZemlarBookList'),
    ZemlarBookStory: () => import('./ZemlarBookStory'),
  },
  'stories',
);

registerScreens({ ZemlarBookOverlay: () => import('./ZemlarBookOverlayButton') });
