import { Fragment, type ReactElement, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { ContentHeightSheet, type SheetHandle, SheetScrollView } from '@/components/modalize';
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

/** Rows in sections, with a thin line between the sections. All are drawn at once, since they are few. */
export function DefaultActionSheetModalize({ sections, renderItem, ListFooterComponent, ...sheet }: Props) {
  return (
    <ContentHeightSheet {...sheet} childrenStyle={undefined}>
      <SheetScrollView>
        {sections.map((section) => (
          <Fragment key={section.key}>
            {section.key === sections[0]?.key ? null : <View style={styles.line} />}
            {section.data.map((item, index) => (
              <Fragment key={item.key}>{renderItem(item, index, section)}</Fragment>
            ))}
          </Fragment>
        ))}
        {ListFooterComponent}
      </SheetScrollView>
    </ContentHeightSheet>
  );
}

const styles = StyleSheet.create({ line: { height: 1, backgroundColor: ColorTheme.BLACK_0_8 } });
