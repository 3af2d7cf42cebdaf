import { registerScreens } from '@/services/navigation';

registerScreens({ NotificationList: () => import('./NotificationList') });
