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
  /** These two keep their identity, or every row is drawn again with each message. */
  keyExtractor(item: T): string;
  renderMessage(item: T): ReactNode;
  refreshing: boolean;
  onRefresh(): void;
  /** Called whenever the oldest end is near. Keeps its identity. */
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

/** A new message changes every row's index, and the list draws all its cells again. */
const Row = memo(MessageRow) as typeof MessageRow;

/** A chat's messages, growing upwards from the newest. Who has scrolled up keeps their place when newer ones come. */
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
      {/* The faster list measures where things are drawn, which is upside down here. */}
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

/** A browser takes every scroll for a drag, also that of a wheel and the one to a message that was just sent. */
const dismissal: ScrollViewProps =
  Platform.OS === 'web' ? { onTouchMove: () => Keyboard.dismiss() } : { keyboardDismissMode: 'on-drag' };

const styles = StyleSheet.create({
  list: { flex: 1 },
  content: { flexGrow: 1, paddingVertical: 4 },
  row: { ...GlobalStyles.VerticallyInverted, paddingVertical: 4, paddingHorizontal: 8 },
  empty: { ...GlobalStyles.VerticallyInverted, flexGrow: 1 },
});
