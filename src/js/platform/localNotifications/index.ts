export { localNotifications } from './localNotifications';
export type { LocalNotification, NotificationData } from './types';
