export { receiveForegroundMessage } from './foregroundMessages';
export { mainNotificationService } from './stores';
