export { CreationPageModel, type StepCreationProps } from './CreationPageModel';
export type { StepCreationConfig } from './route';
