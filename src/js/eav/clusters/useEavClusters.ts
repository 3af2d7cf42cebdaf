import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { type EavListOptions, useEavList } from '@/eav/lists';
import type { EavModel } from '@/eav/model';
import { useOwnWork } from '@/eav/navigation';
import { type ClusterInputs, ClusterSearch, regionOf } from './ClusterSearch';

/** The map's half of a search. It begins as soon as the filter has its fields. */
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

/** A list builds its filter again whenever this object's identity changes. */
const additionalParams = { type_search: 'bbox', bbox: '' };

/** One search shown twice: as a list of the records in the map's box, and as the map's clusters. */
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
    // Without the application's fields there is no filter to search by; the list asks for them again.
    retry: listProps.hasError ? refreshSearchItems : searchBoth,
  };
}

/** Brings the place that a filter is bound to into what the sheet leaves free, unless the map is there already. */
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
    // A filter begins as a copy of the last one, whose bound has followed the map.
    const isThere = before.current !== filterStore && before.current.initialBBox === initialBBox;
    before.current = filterStore;
    if (initialBound && !isThere) mapRef.current?.setCenter(regionOf(initialBound), covered.current);
  }, [filterStore, mapRef]);
}
