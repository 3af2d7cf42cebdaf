export { CreationPageModel, type StepCreationProps } from './CreationPageModel';
export type { CreationRouteEntry, StepCreationConfig } from './route';
