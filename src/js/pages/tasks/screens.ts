import { registerScreens } from '@/services/navigation';

registerScreens({
  BottomTabTasksList: () => import('./tab/BottomTabTasksList'),
  TaskList: () => import('./TaskList'),
  TaskWithBidAddResultContactModalize: () => import('./nextTask/TaskWithBidAddResultContactModalize'),
});
