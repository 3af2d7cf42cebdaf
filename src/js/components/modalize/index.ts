export { BottomSheetFlatList, BottomSheetScrollView, BottomSheetSectionList } from '@gorhom/bottom-sheet';
export { ModalizeAppearanceProps } from './appearance';
export { type BottomSheetHandle, BottomSheetWrapper } from './BottomSheetWrapper';
export { ContentHeightSheet } from './ContentHeightSheet';
export { ModalizeFooter } from './ModalizeFooter';
export { ModalizeHeader } from './ModalizeHeader';
export { SheetSectionList } from './SheetSectionList';
export { useSheetScroll } from './sheetScroll';
export { type SheetHandle, useMyModalize } from './useMyModalize';
