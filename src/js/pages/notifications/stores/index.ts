export { mainNotificationService } from './MainNotificationService';
export { ALL_GROUPS, type NotificationFilterStore, type ReadOption } from './NotificationFilterStore';
export { notifyCounterService } from './NotifyCounterService';
export type { NotificationGroupInfo } from './requests';
export {
  ENotificationCreatedBySpecialValue,
  type NotificationSection,
  type UserNotification,
} from './sections';
