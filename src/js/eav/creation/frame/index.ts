export { AbstractFullScreenModel } from './AbstractFullScreenModel';
export { BottomSheetStepCreationWrapper } from './BottomSheetStepCreationWrapper';
export { FullScreenStepCreationWrapper } from './FullScreenStepCreationWrapper';
export type { WrapperProps } from './parts';
export { EavStepCreationPlaceholder, ErrorComponent } from './states';
