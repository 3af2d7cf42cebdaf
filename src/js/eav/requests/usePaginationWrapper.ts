import { useCallback, useState } from 'react';
import { tellFailure } from '@/services/network';
import { useObserved } from '@/utils/useObserved';
import { PaginationHelper, type PaginationOptions, pageSizeOf } from './PaginationHelper';

/** `PaginationHelper` for a screen that keeps its list in its own state. */
export function usePaginationWrapper<T>({
  pageSize,
  handlerNewItems,
  isLoadingOnInit,
}: PaginationOptions<T>) {
  const [pagination] = useState(
    () => new PaginationHelper<T>({ pageSize, handlerNewItems, isLoadingOnInit }),
  );
  const [isAllLoaded] = useState(() => ({
    get current() {
      return pagination.isAllLoaded;
    },
  }));
  const refreshing = useObserved(useCallback(() => pagination.refreshing, [pagination]));
  const nextPageLoading = useObserved(useCallback(() => pagination.nextPageLoading, [pagination]));

  const size = pageSizeOf(pageSize);
  // Changes with the handler, so that a screen which refreshes in an effect loads the new list.
  const refresh = useCallback(() => {
    pagination.handleNewItems = handlerNewItems;
    pagination.pageSize = size;
    pagination.refresh().catch(tellFailure);
  }, [pagination, handlerNewItems, size]);
  const nextPage = useCallback(() => {
    pagination.handleNewItems = handlerNewItems;
    pagination.pageSize = size;
    pagination.nextPage().catch(tellFailure);
  }, [pagination, handlerNewItems, size]);

  return {
    isAllLoaded,
    refreshing,
    nextPageLoading,
    loading: refreshing || nextPageLoading,
    refresh,
    nextPage,
  };
}
