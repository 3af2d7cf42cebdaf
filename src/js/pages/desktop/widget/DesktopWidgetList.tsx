import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ScrollView } from '@/base/scrolling';
import { Text } from '@/base/text';
import { WidgetHorizontalMargin, WidgetsCommonStyles } from '../styles';

interface Props<Item> {
  data: readonly Item[];
  keyExtractor: (item: Item) => string;
  renderItem: (info: { item: Item }) => ReactNode;
  loading?: boolean;
}

/** A few items in a row that scrolls sideways. */
export function DesktopWidgetList<Item>({ data, keyExtractor, renderItem, loading }: Props<Item>) {
  return (
    <ScrollView
      horizontal
      // The items take no focus, so the list needs it: else keys could not scroll to the last items.
      tabIndex={0}
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={styles.row}
    >
      {data.map((item) => (
        <View key={keyExtractor(item)}>{renderItem({ item })}</View>
      ))}
      {data.length === 0 && !loading && (
        <Text style={WidgetsCommonStyles.EmptyText}>Нет данных для отображения</Text>
      )}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  row: {
    paddingHorizontal: WidgetHorizontalMargin,
    columnGap: WidgetsCommonStyles.ItemSeparatorComponent.width,
  },
});
