export { localNotifications } from './localNotifications';
export type {
  LocalNotification,
  LocalNotifications,
  NotificationChannel,
  NotificationData,
  ShownNotification,
} from './types';
