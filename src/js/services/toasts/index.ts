export type { ToastInputs, ToastType } from './LocalNotifyService';
export { LocalNotifyService, localNotifyService, useLocalNotifyService } from './LocalNotifyService';
