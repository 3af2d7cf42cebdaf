import { ScrollView, type ScrollViewProps } from 'react-native';
import { useSheetScroll } from './sheetScroll';

/** Content that makes its sheet as tall as itself, and scrolls once it does not fit the screen. */
export const SheetScrollView = (props: ScrollViewProps) => <ScrollView {...props} {...useSheetScroll()} />;
