import { reaction } from 'mobx';
import { useEffect, useState } from 'react';
import type { SortField } from '@/eav/forms';
import { EavListSortModel, useEavListCardService } from '@/eav/lists';
import { useEavInit } from '@/eav/model';
import { failureText } from '@/services/network';
import { FavoriteFilter, readGroups } from './FavoriteFilter';

const application = { alias: 'favorite', title: 'Избранное' };

const newestFirst: SortField = { active: 'updated_at', direction: 'desc', title: '', subTitle: '' };
const makeSort = () =>
  new EavListSortModel({ getSortFields: () => [newestFirst] }, { sort_value: newestFirst });

/** The user's favourites, and their groups with the numbers from the time when the screen was opened. */
export function useFavoriteApplication() {
  const init = useEavInit({ application });
  const { initData, hasError } = init;
  const loading = init.loading || (!initData && !hasError);
  const [filter] = useState(() => new FavoriteFilter());
  const [listSortModel] = useState(makeSort);
  const entries = initData?.favorite_filter_groups;
  useEffect(() => {
    if (entries) filter.setApplications(readGroups(entries));
  }, [filter, entries]);

  const readyToSearchItems = Boolean(entries);
  const search = useEavListCardService({
    application,
    filterStore: filter,
    listSortModel,
    readyToSearchItems,
    loadingInitData: loading,
    needToSaveFilter: false,
  });
  const { refreshSearchItems, listRef } = search;
  useEffect(
    () =>
      reaction(
        () => filter.currentApplication,
        (_, before) => {
          // Not for the first choice: the list loads its first page itself.
          if (!before) return;
          listRef.current?.scrollToOffset({ offset: 0 });
          refreshSearchItems();
        },
      ),
    [filter, listRef, refreshSearchItems],
  );

  return {
    ...search,
    application,
    filter,
    refreshing: !search.nextPageLoading && (search.bidSearchItemLoading || loading),
    failureText: hasError && init.failure ? failureText(init.failure) : search.failureText,
    // Without groups there are no favourites, so no search is needed.
    isAnswered: readyToSearchItems ? search.isAnswered : Boolean(initData),
    refreshSearchItems: readyToSearchItems ? refreshSearchItems : init.reload,
  };
}
