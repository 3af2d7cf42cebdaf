export { localNotifications } from './localNotifications';
export type { LocalNotification } from './types';
