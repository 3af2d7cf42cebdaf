import type { Ref } from 'react';
import { type FlatListProps, type ScrollViewProps, SectionList, type SectionListProps } from 'react-native';
import { FlatList } from '@/base/flatList';
import { ScrollView } from '@/base/scrolling';
import { useSheetScroll } from './sheetScroll';

// These replace the ordinary lists in a sheet: the sheet is as tall as the list, up to the height of the
// screen, and pulling down at the top of the list drags the sheet.

export function SheetScrollView({ style, ...props }: ScrollViewProps & { ref?: Ref<ScrollView> }) {
  const scroll = useSheetScroll();
  return <ScrollView {...props} {...scroll} style={[style, scroll.style]} />;
}

export function SheetFlatList<Item>({ style, ...props }: FlatListProps<Item>) {
  const scroll = useSheetScroll();
  return <FlatList {...props} {...scroll} style={[style, scroll.style]} />;
}

export function SheetSectionList<Item, Section>({ style, ...props }: SectionListProps<Item, Section>) {
  const scroll = useSheetScroll();
  return (
    <SectionList stickySectionHeadersEnabled={false} {...props} {...scroll} style={[style, scroll.style]} />
  );
}
