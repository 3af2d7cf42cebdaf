import type { Ref } from 'react';
import { type FlatListProps, type ScrollViewProps, SectionList, type SectionListProps } from 'react-native';
import { FlatList } from '@/base/flatList';
import { ScrollView } from '@/base/scrolling';
import { useSheetScroll } from './sheetScroll';

// In a sheet these stand for the ordinary lists: they make a sheet as tall as themselves as long as the screen has room
// for it, and once they are at their top a finger that pulls down takes the sheet along.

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
