import { registerScreens } from '@/services/navigation';

registerScreens(
  {
    ZemlarBookList: () => import('./ZemlarBookList'),
    ZemlarBookStory: () => import('./ZemlarBookStory'),
  },
  'stories',
);
