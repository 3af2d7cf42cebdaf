import { memo, type ReactNode, type RefObject, useCallback } from 'react';
import {
  type FlatListProps,
  Keyboard,
  type ListRenderItem,
  Platform,
  type ScrollViewProps,
  StyleSheet,
  View,
} from 'react-native';
import { FlatList } from '@/base/flatList';
import { Inverted, invertedList } from '@/components/inverted';
import { RefreshControl } from '@/components/refreshControl';
import { useNearEnd } from '@/components/scroll';
import { GlobalStyles } from '@/theme';
import { rowMark, useKeptPlace } from './keptPlace';

export interface MessageListProps<T> extends Pick<FlatListProps<T>, 'onScroll' | 'onViewableItemsChanged'> {
  ref: RefObject<FlatList<T> | null>;
  /** The newest first. */
  data: readonly T[];
  /** This function and the next one must not change: else each message would redraw all rows. */
  keyExtractor(item: T): string;
  renderMessage(item: T): ReactNode;
  refreshing: boolean;
  onRefresh(): void;
  /** Called when the oldest messages are near. Must not change, either. */
  onEndReached(): void;
  /** Shown in the middle while there are no messages. */
  empty?: ReactNode;
  newestEnd?: ReactNode;
  oldestEnd?: ReactNode;
}

function MessageRow<T>({
  item,
  rowKey,
  renderMessage,
}: { item: T; rowKey: string } & Pick<MessageListProps<T>, 'renderMessage'>) {
  return (
    <View style={styles.row} {...rowMark(rowKey)}>
      {renderMessage(item)}
    </View>
  );
}

/** Memoised, since a new message changes the index of each row, and the list redraws all its cells. */
const Row = memo(MessageRow) as typeof MessageRow;

/** The messages of a chat, the newest at the bottom. New ones do not move a list that was scrolled up. */
export function MessageList<T>({
  ref,
  data,
  keyExtractor,
  renderMessage,
  refreshing,
  onRefresh,
  onEndReached,
  onScroll,
  empty,
  newestEnd,
  oldestEnd,
  ...list
}: MessageListProps<T>) {
  const nearEnd = useNearEnd(onEndReached);
  const keptPlace = useKeptPlace(ref, data, keyExtractor);
  const renderItem = useCallback<ListRenderItem<T>>(
    ({ item }) => <Row item={item} rowKey={keyExtractor(item)} renderMessage={renderMessage} />,
    [keyExtractor, renderMessage],
  );
  return (
    <Inverted style={styles.list}>
      {/* No FlashList: it measures positions on the screen, and this list is upside down. */}
      <FlatList
        ref={ref}
        {...invertedList}
        {...list}
        {...nearEnd}
        {...keptPlace}
        keyExtractor={keyExtractor}
        renderItem={renderItem}
        windowSize={5}
        maxToRenderPerBatch={4}
        contentContainerStyle={styles.content}
        {...dismissal}
        scrollEventThrottle={16}
        onScroll={(event) => {
          onScroll?.(event);
          nearEnd.onScroll(event);
        }}
        refreshControl={<RefreshControl inverted refreshing={refreshing} onRefresh={onRefresh} />}
        ListEmptyComponent={empty ? <View style={styles.empty}>{empty}</View> : null}
        ListHeaderComponent={
          newestEnd ? <View style={GlobalStyles.VerticallyInverted}>{newestEnd}</View> : null
        }
        ListFooterComponent={<View style={GlobalStyles.VerticallyInverted}>{oldestEnd}</View>}
      />
    </Inverted>
  );
}

/** A browser reports every scroll as a drag, even that of a wheel or to a new message. */
const dismissal: ScrollViewProps =
  Platform.OS === 'web' ? { onTouchMove: () => Keyboard.dismiss() } : { keyboardDismissMode: 'on-drag' };

const styles = StyleSheet.create({
  list: { flex: 1 },
  content: { flexGrow: 1, paddingVertical: 4 },
  row: { ...GlobalStyles.VerticallyInverted, paddingVertical: 4, paddingHorizontal: 8 },
  empty: { ...GlobalStyles.VerticallyInverted, flexGrow: 1 },
});
