import { registerScreens } from '@/services/navigation';

registerScreens({
  NotificationList: () => import('./list/NotificationList'),
  NotificationSettings: () => import('./NotificationSettings'),
});
