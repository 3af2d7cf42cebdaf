import { SectionList, type SectionListProps } from 'react-native';
import { useSheetScroll } from './sheetScroll';

/** A list that makes its sheet as tall as itself, and scrolls once it does not fit the screen. */
export function SheetSectionList<Item, Section>(props: SectionListProps<Item, Section>) {
  return <SectionList stickySectionHeadersEnabled={false} {...props} {...useSheetScroll()} />;
}
