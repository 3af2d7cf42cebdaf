export { mainNotificationService } from './MainNotificationService';
