export { AbstractFullScreenModel } from './AbstractFullScreenModel';
export { BottomSheetStepCreationWrapper } from './BottomSheetStepCreationWrapper';
export { FullScreenStepCreationWrapper } from './FullScreenStepCreationWrapper';
