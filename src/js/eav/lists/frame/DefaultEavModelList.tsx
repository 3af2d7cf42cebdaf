import { FlashList, type ListRenderItem } from '@shopify/flash-list';
import type { ComponentType, ReactNode, Ref } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Spinner } from '@/base/spinner';
import { RefreshControl } from '@/components/refreshControl';
import { DEFAULT_SPACING } from '@/theme';
import type { ScrollableList } from '../search/useEavListCardService';
import { EmptyList, type EmptyListProps } from './EmptyList';
import { useEndReached } from './useEndReached';

interface Props<M> extends Omit<EmptyListProps, 'hint'> {
  data: readonly M[];
  /** Draws one record; the same function as long as it draws the same. */
  renderItem: ListRenderItem<M>;
  /** The recycling type of a record's cell: a cell is reused only for the same type. */
  getItemType?: (model: M) => string;
  nextPage: () => void;
  onEndReachedThreshold?: number;
  ItemSeparatorComponent?: ComponentType;
  ListEmptyComponent?: ReactNode;
  style?: StyleProp<ViewStyle>;
  contentContainerStyle?: ViewStyle;
  ref?: Ref<ScrollableList>;
}

const keyOf = ({ id }: { id: number }) => String(id);

/** Cells that wait outside the screen for the next record of their kind. */
const SPARE_CELLS = 12;

// Off: after a re-sort the list would scroll along with the record that was on top.
const fromTheTop = { disabled: true };

/** Records one under the other, with more of them at the end and new ones after a pull. */
export function DefaultEavModelList<M extends { id: number }>(props: Props<M>) {
  const { data, renderItem, nextPageLoading, refreshing, refreshSearchItems, ref } = props;
  const { bottom } = useSafeAreaInsets();
  const onEndReached = useEndReached(props);
  return (
    <View style={[styles.list, props.style]}>
      <FlashList
        ref={ref as never}
        data={data}
        renderItem={renderItem}
        keyExtractor={keyOf}
        getItemType={props.getItemType}
        maxItemsInRecyclePool={SPARE_CELLS}
        onEndReached={onEndReached}
        onEndReachedThreshold={props.onEndReachedThreshold}
        maintainVisibleContentPosition={fromTheTop}
        refreshControl={<RefreshControl refreshing={refreshing} onRefresh={refreshSearchItems} />}
        contentContainerStyle={{
          ...styles.content,
          paddingBottom: 16 + bottom,
          ...props.contentContainerStyle,
        }}
        ItemSeparatorComponent={props.ItemSeparatorComponent}
        ListFooterComponent={<Footer nextPageLoading={nextPageLoading} />}
        ListEmptyComponent={<EmptyList {...props} hint={props.ListEmptyComponent} />}
      />
    </View>
  );
}

const Footer = ({ nextPageLoading }: { nextPageLoading: boolean }) => (
  <View style={styles.footer}>{nextPageLoading && <Spinner />}</View>
);

const styles = StyleSheet.create({
  list: { flex: 1 },
  content: { paddingHorizontal: DEFAULT_SPACING * 4, paddingTop: DEFAULT_SPACING * 3 },
  footer: { height: 72, justifyContent: 'center' },
});
