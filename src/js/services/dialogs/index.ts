export { askBeforeLeaving } from './askBeforeLeaving';
export type { DialogInputs } from './DialogService';
export { DialogService } from './DialogService';
