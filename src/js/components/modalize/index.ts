export { type BottomSheetHandle, BottomSheetWrapper } from './BottomSheetWrapper';
export { ContentHeightSheet } from './ContentHeightSheet';
export { SheetFlatList, SheetScrollView, SheetSectionList } from './lists';
export { ModalizeFooter } from './ModalizeFooter';
export { ModalizeHeader } from './ModalizeHeader';
export { between, fadeIn, fadeOut, TIME_IN, TIME_OUT } from './movements';
export type { SheetHandle } from './SheetFrame';
export { useHoldSheet, useSheetScroll } from './sheetScroll';
export { useMyModalize } from './useMyModalize';
