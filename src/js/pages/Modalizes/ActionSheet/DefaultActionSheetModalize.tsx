import type { ReactElement, Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { ContentHeightSheet, type SheetHandle, SheetSectionList } from '@/components/modalize';
import type { ActionSheetItem, ActionSheetSection } from '@/services/sheets';
import { ColorTheme } from '@/theme';

interface Props {
  ref: Ref<SheetHandle>;
  onOpen: () => void;
  onClosed: () => void;
  sections: readonly ActionSheetSection[];
  renderItem: (item: ActionSheetItem, index: number, section: ActionSheetSection) => ReactElement;
  ListFooterComponent?: ReactElement;
}

/** Rows in sections, a thin line between one section and the next. */
export function DefaultActionSheetModalize({ sections, renderItem, ListFooterComponent, ...sheet }: Props) {
  const first = sections[0]?.key;
  return (
    <ContentHeightSheet {...sheet} childrenStyle={undefined}>
      <SheetSectionList
        sections={sections as (ActionSheetSection & { data: ActionSheetItem[] })[]}
        keyExtractor={({ key }) => key}
        initialNumToRender={16}
        renderItem={({ item, index, section }) => renderItem(item, index, section)}
        renderSectionHeader={({ section }) => (section.key === first ? null : <View style={styles.line} />)}
        ListFooterComponent={ListFooterComponent}
      />
    </ContentHeightSheet>
  );
}

const styles = StyleSheet.create({ line: { height: 1, backgroundColor: ColorTheme.BLACK_0_8 } });
