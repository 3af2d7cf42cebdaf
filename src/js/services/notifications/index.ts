export { EavNotifyNetworkLayer } from './EavNotifyNetworkLayer';
export {
  NotificationActivityId,
  RemoteNotificationService,
  switchedTopics,
} from './RemoteNotificationService';
export { keepTrayInStep, receiveBackgroundMessage } from './tray';
