import { type ComponentType, useCallback, useEffect } from 'react';
import { type EavListOptions, EavListPageWrapper } from '@/eav/lists';
import type { EavModel } from '@/eav/model';
import type { MapCardProps } from './cells';
import { loadedSheet } from './sheet';
import { useEavListClusters, useEavMapCenter } from './useEavClusters';
import { useEavHybridListAppearance } from './useEavHybridListAppearance';
import { YandexMap } from './YandexMap';

interface Props<M> {
  options: EavListOptions<M>;
  /** Draws one record in the sheet. */
  Card: ComponentType<MapCardProps<M>>;
}

/** An application's records on a map, and the visible ones in a sheet over it. Register it `withMapSheet`. */
export function HybridListPage<M extends EavModel>({ options, Card }: Props<M>) {
  const { listProps: list, clusterProps, onUpdate, retry } = useEavListClusters({ useEavListProps: options });
  const { mapRef, onCameraPositionChange } = clusterProps;
  const { filterStore, listRef, toCardDetail, failureText } = list;
  const { onTopBarLayout, snapPoints, onSheetMoved, contentHeight, coveredHeight, metaTitle } =
    useEavHybridListAppearance(list);
  useEavMapCenter({ filterStore, mapRef, coveredHeight });

  // After the filter is loaded, the list's first search starts a moment later.
  const refreshing = list.refreshing || !(list.isAnswered || failureText);
  useEffect(() => {
    if (refreshing) listRef.current?.scrollToOffset({ offset: 0, animated: false });
  }, [refreshing, listRef]);

  const renderItem = useCallback(
    (item: M) => <Card item={item} onPress={toCardDetail} />,
    [Card, toCardDetail],
  );
  const { MapEavModelList } = loadedSheet();
  return (
    <EavListPageWrapper
      {...list}
      title={options.application.title}
      onUpdateChipFilters={onUpdate}
      onTopBarLayout={onTopBarLayout}
    >
      <YandexMap
        ref={mapRef}
        height={contentHeight}
        coveredHeight={coveredHeight}
        filterStore={filterStore}
        onCameraPositionChange={onCameraPositionChange}
        onPressOffer={list.refreshSearchItems}
      />
      <MapEavModelList
        ref={listRef}
        // While the list is outdated it is empty: its records belong to another region or filter.
        data={list.isOutdated ? [] : list.searchList}
        renderItem={renderItem}
        snapPoints={snapPoints}
        onMoved={onSheetMoved}
        metaTitle={metaTitle}
        refreshing={refreshing}
        nextPageLoading={list.nextPageLoading}
        nextPage={list.nextPage}
        failureText={failureText}
        onRetry={retry}
      />
    </EavListPageWrapper>
  );
}
