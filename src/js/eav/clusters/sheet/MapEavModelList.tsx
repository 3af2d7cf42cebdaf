import BottomSheet, { BottomSheetFlatList } from '@gorhom/bottom-sheet';
import { type ReactElement, type Ref, useCallback, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { MainButton } from '@/base/buttons';
import { Spinner } from '@/base/spinner';
import { Text } from '@/base/text';
import { type ScrollableList, useEndReached } from '@/eav/lists';
import type { EavModel } from '@/eav/model';
import { BorderRadius, Color, ColorTheme, DEFAULT_SPACING, Typography } from '@/theme';
import { SheetRoot } from './SheetRoot';
import { SkeletonObjectItemPlaceholder } from './SkeletonObjectItemPlaceholder';

interface Props<M> {
  ref?: Ref<ScrollableList>;
  data: readonly M[];
  renderItem: (item: M) => ReactElement;
  /** The heights at which the sheet rests. It opens at the second. */
  snapPoints: number[];
  /** Called with the place in `snapPoints` to which the sheet has moved. */
  onMoved: (snapPoint: number) => void;
  metaTitle: string;
  refreshing: boolean;
  nextPageLoading: boolean;
  nextPage: () => void;
  failureText?: string;
  onRetry: () => void;
}

/** A text is the key of a skeleton row. */
type Row<M> = M | string;

const SKELETON_ROWS = ['1', '2', '3', '4'];
const keyExtractor = (row: Row<EavModel>) => (typeof row === 'string' ? row : String(row.id));

// Horizontal swipes belong to the photos of a card.
const DRAG_STARTS = { activeOffsetY: [-30, 30], activeOffsetX: [-999, 999] } satisfies Record<
  string,
  [number, number]
>;

/** The records of a search in a sheet that rests over the map. */
export function MapEavModelList<M extends EavModel>(props: Props<M>) {
  const { ref, data, renderItem, refreshing, nextPageLoading, onRetry } = props;
  const { bottom } = useSafeAreaInsets();
  const sheet = useRef<BottomSheet>(null);
  const place = useSharedValue(1);
  const onEndReached = useEndReached(props);
  const renderRow = useCallback(
    ({ item }: { item: Row<M> }) =>
      typeof item === 'string' ? <SkeletonObjectItemPlaceholder /> : renderItem(item),
    [renderItem],
  );
  const failureText = refreshing ? undefined : props.failureText;
  return (
    <SheetRoot sheet={sheet} place={place} highest={props.snapPoints.length - 1} onRefresh={onRetry}>
      <BottomSheet
        {...DRAG_STARTS}
        ref={sheet}
        animatedIndex={place}
        index={1}
        snapPoints={props.snapPoints}
        onChange={props.onMoved}
        enableDynamicSizing={false}
        animateOnMount={false}
        accessible={false}
        accessibilityRole={null}
        accessibilityLabel={null}
        backgroundComponent={Ground}
        handleComponent={Handle}
      >
        <BottomSheetFlatList<Row<M>>
          ref={ref as never}
          testID="bottomsheet"
          data={refreshing ? SKELETON_ROWS : data}
          renderItem={renderRow}
          keyExtractor={keyExtractor}
          // Skeletons and a failed list are short: their visible end must not load the next page.
          onEndReached={refreshing || data.length === 0 ? undefined : onEndReached}
          initialNumToRender={2}
          maxToRenderPerBatch={6}
          windowSize={6}
          bounces={false}
          showsVerticalScrollIndicator={false}
          contentContainerStyle={[styles.content, { paddingBottom: bottom + DEFAULT_SPACING }]}
          ItemSeparatorComponent={Gap}
          ListHeaderComponent={<Header title={props.metaTitle} failureText={failureText} onRetry={onRetry} />}
          ListFooterComponent={<View style={styles.footer}>{nextPageLoading && <Spinner />}</View>}
        />
      </BottomSheet>
    </SheetRoot>
  );
}

// The library's own background and handle have English accessibility labels.
const Ground = () => <View style={styles.ground} />;
const Handle = () => <View style={styles.handle} />;
const Gap = () => <View style={styles.gap} />;

/** Shows a failure, too: a lowered sheet has only this header, and the count would be outdated. */
const Header = ({
  title,
  failureText,
  onRetry,
}: { title: string } & Pick<Props<never>, 'failureText' | 'onRetry'>) => (
  <View style={styles.header}>
    <Text aria-live="polite" style={styles.title}>
      {failureText ? 'Не удалось загрузить список' : title}
    </Text>
    {!!failureText && (
      <>
        <Text style={styles.reason}>{failureText}</Text>
        <MainButton appearanceType="link" title="Попробовать снова" onPress={onRetry} />
      </>
    )}
  </View>
);

const styles = StyleSheet.create({
  ground: {
    ...StyleSheet.absoluteFill,
    borderTopLeftRadius: BorderRadius.Extra_Large,
    borderTopRightRadius: BorderRadius.Extra_Large,
    backgroundColor: ColorTheme.WHITE,
    boxShadow: `0 -3px 8px ${ColorTheme.BLACK_0_12}`,
  },
  handle: {
    alignSelf: 'center',
    width: 40,
    height: 4,
    marginVertical: DEFAULT_SPACING * 2,
    borderRadius: 2,
    backgroundColor: ColorTheme.LIGHT_GREY,
  },
  content: { paddingHorizontal: DEFAULT_SPACING * 4 },
  header: {
    alignItems: 'center',
    marginBottom: DEFAULT_SPACING * 3,
    paddingBottom: DEFAULT_SPACING * 3,
    borderBottomWidth: 1,
    borderColor: ColorTheme.BLACK_0_8,
  },
  title: { ...Typography.title.m, color: ColorTheme.BLACK },
  reason: { ...Typography.paragraph.s, textAlign: 'center', color: Color.text.secondary },
  gap: { height: 24 },
  footer: { height: 72, justifyContent: 'center' },
});
