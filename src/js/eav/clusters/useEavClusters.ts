import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { type EavListOptions, useEavList } from '@/eav/lists';
import type { EavModel } from '@/eav/model';
import { useOwnWork } from '@/eav/navigation';
import { type ClusterInputs, ClusterSearch, regionOf } from './ClusterSearch';

/** The map's part of a search. It starts when the filter has its fields. */
export function useEavClusters(inputs: ClusterInputs) {
  const { filterStore } = inputs;
  const latest = useRef(inputs);
  useLayoutEffect(() => {
    latest.current = inputs;
  });
  const [search] = useState(() => new ClusterSearch(() => latest.current));

  useEffect(() => {
    if (!search.isStarted && filterStore.blocks.length > 0) search.fetchNewClusters(filterStore, true);
  }, [search, filterStore]);
  useEffect(() => () => search.stop(), [search]);

  const { mapRef, onCameraPositionChange, fetchNewClusters, update, markersFirst } = search;
  return { mapRef, onCameraPositionChange, fetchNewClusters, update, markersFirst };
}

/** Defined once: a list would rebuild its filter for another object. */
const additionalParams = { type_search: 'bbox', bbox: '' };

/** One search with two results: a list of the records in the visible region, and the map's clusters. */
export function useEavListClusters<M extends EavModel>({
  useEavListProps,
}: {
  useEavListProps: EavListOptions<M>;
}) {
  const listProps = useEavList<M>({
    ...useEavListProps,
    additionalParams,
    beforeShowing: (): Promise<unknown> => clusterProps.markersFirst(),
    onNewFilterStore: (store): void => clusterProps.fetchNewClusters(store, true),
    onUpdate: (): void => clusterProps.update(),
  });
  const { filterStore, application, refreshSearchItems } = listProps;
  useOwnWork(listProps.updateSearchItems);
  const clusterProps = useEavClusters({
    filterStore,
    alias: application.alias,
    onNewBBox: refreshSearchItems,
    onUncovered: listProps.updateSearchItems,
  });
  const searchBoth = () => clusterProps.fetchNewClusters(filterStore, false);
  return {
    listProps,
    clusterProps,
    /** Searches again after a chip has changed. */
    onUpdate() {
      searchBoth();
      listProps.onUpdateChipFilters();
    },
    // If the application's fields could not be loaded, there is no filter yet, and the list loads them again.
    retry: listProps.hasError ? refreshSearchItems : searchBoth,
  };
}

/** Moves the map so that the filter's place lies above the sheet, unless the map already shows it. */
export function useEavMapCenter({
  filterStore,
  mapRef,
  coveredHeight,
}: Pick<ClusterInputs, 'filterStore'> & Pick<ClusterSearch, 'mapRef'> & { coveredHeight: number }) {
  const covered = useRef(coveredHeight);
  const before = useRef(filterStore);
  useLayoutEffect(() => {
    covered.current = coveredHeight;
  });
  useEffect(() => {
    const { initialBound, initialBBox } = filterStore;
    // A new filter starts as a copy of the last one, which already has the map's region.
    const isThere = before.current !== filterStore && before.current.initialBBox === initialBBox;
    before.current = filterStore;
    if (initialBound && !isThere) mapRef.current?.setCenter(regionOf(initialBound), covered.current);
  }, [filterStore, mapRef]);
}
