import { useCallback } from 'react';
import type { AppearancePressableProps } from '@/base/appearance';
import type { FilterBlocksOfFilterFieldsStore } from '@/eav/filters/store';
import { useEavNavigation } from '@/eav/navigation';
import { ColorTheme } from '@/theme';
import { useObserved } from '@/utils/useObserved';
import type { EavListSortModel } from '../sort/EavListSortModel';
import type { EavListOptions } from './types';

interface Options extends Pick<EavListOptions<never>, 'application' | 'haveMeta' | 'applyTitlePluralForms'> {
  onNewFilterStore: (store: FilterBlocksOfFilterFieldsStore) => void;
  filterStore: FilterBlocksOfFilterFieldsStore;
  listSortModel?: EavListSortModel;
  /** The application's init data are loading. */
  loading: boolean;
  hasError: boolean;
}

const badge = (isShown: boolean) => (isShown ? { color: ColorTheme.BLUE_600P } : undefined);

/** The buttons that open a list's filter and sort screens, marked while something is chosen there. */
export function useEavListActions(options: Options): AppearancePressableProps[] {
  const { application, filterStore, listSortModel, onNewFilterStore, haveMeta, applyTitlePluralForms } =
    options;
  const { toFilter, toSortFilter } = useEavNavigation();
  const isFiltered = useObserved(useCallback(() => filterStore.selected, [filterStore]));
  const isSorted = useObserved(useCallback(() => Boolean(listSortModel?.selected), [listSortModel]));
  if (options.loading || options.hasError) return [];

  const filter: AppearancePressableProps = {
    Icon: { name: 'Filter', badge: badge(isFiltered) },
    onPress: () =>
      toFilter({ application, filterStore, onApply: onNewFilterStore, haveMeta, applyTitlePluralForms }),
  };
  if (!listSortModel) return [filter];
  const sort: AppearancePressableProps = {
    Icon: { name: 'Sort', badge: badge(isSorted) },
    onPress: () =>
      toSortFilter({
        ...listSortModel.formattedDataForSortFilter,
        onNewCurrentField: listSortModel.setCurrentSortField,
      }),
  };
  return [filter, sort];
}
