export type { DialogInputs } from './DialogService';
export { DialogService } from './DialogService';
