import { FlashList, type FlashListRef, type ListRenderItem } from '@shopify/flash-list';
import { observer } from 'mobx-react-lite';
import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { SvgImageHint } from '@/base/illustrations';
import { Spinner } from '@/base/spinner';
import { Text } from '@/base/text';
import { RefreshControl } from '@/components/refreshControl';
import { useEndReached } from '@/eav/lists';
import { usePaginationWrapper } from '@/eav/requests';
import { useWindowSize } from '@/platform/window';
import { ColorTheme, GlobalStyles } from '@/theme';
import { DefaultRatingWidgetItem } from './DefaultRatingWidgetItem';
import type { RatedAgent, RatingSource } from './RatingSource';

const renderItem: ListRenderItem<RatedAgent> = ({ item, index }) => (
  <DefaultRatingWidgetItem item={item} index={index} />
);
const keyOf = ({ personId }: RatedAgent) => String(personId);
const Separator = () => <View style={styles.separator} />;

// New rows are shown from the top: else the list would follow an agent who is lower in another scope.
const fromTheTop = { disabled: true };

/** Always takes the same space, so that the end of the list does not move. */
const NextPageLoading = ({ loading }: { loading: boolean }) => (
  <View style={styles.footer}>{loading && <Spinner />}</View>
);

/** The pages of one source. They are loaded again whenever the source is shown. */
export const RatingList = observer(function RatingList({ source }: { source: RatingSource }) {
  const { data, failed } = source;
  const pages = usePaginationWrapper(source.paginationProps);
  const { refresh, refreshing, nextPageLoading } = pages;
  const list = useRef<FlashListRef<RatedAgent>>(null);
  const { bottom } = useSafeAreaInsets();
  const window = useWindowSize();
  useEffect(() => {
    source.setRefreshFunction(() => {
      list.current?.scrollToOffset({ offset: 0, animated: false });
      refresh();
    });
    refresh();
  }, [source, refresh]);

  const failureText = failed && 'Нет данных';
  // If the first page has failed, the rows are outdated: a next page must not be added to them.
  const nextPage = failed === 'first' ? refresh : pages.nextPage;
  const onEndReached = useEndReached({ data, nextPage, refreshing, nextPageLoading, failureText });
  const empty = failureText ? (
    <Text style={styles.failure}>{failureText}</Text>
  ) : (
    <SvgImageHint
      imageName="Search"
      text="Нет данных за этот период"
      style={{ minHeight: window.width / 1.5 }}
    />
  );
  return (
    <FlashList
      ref={list}
      data={data}
      renderItem={renderItem}
      keyExtractor={keyOf}
      drawDistance={window.height * 1.5}
      maintainVisibleContentPosition={fromTheTop}
      onEndReached={data.length > 0 ? onEndReached : undefined}
      onEndReachedThreshold={0.3}
      refreshControl={<RefreshControl refreshing={refreshing} onRefresh={refresh} />}
      contentContainerStyle={{ paddingBottom: bottom }}
      ItemSeparatorComponent={Separator}
      ListEmptyComponent={refreshing ? null : empty}
      ListFooterComponent={
        <NextPageLoading loading={nextPageLoading || !(refreshing || failed || pages.isAllLoaded.current)} />
      }
    />
  );
});

const styles = StyleSheet.create({
  separator: { height: 1, marginHorizontal: 16, backgroundColor: ColorTheme.EXTRA_LIGHT_GREY },
  footer: { height: 44, justifyContent: 'center' },
  failure: { ...GlobalStyles.EmptyText, padding: 16 },
});
