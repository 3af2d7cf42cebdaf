export { EavNotifyNetworkLayer } from './EavNotifyNetworkLayer';
export { RemoteNotificationService } from './RemoteNotificationService';
