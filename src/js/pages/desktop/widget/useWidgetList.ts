import { type EavListOptions, useEavList } from '@/eav/lists';
import type { EavModel } from '@/eav/model';
import { useRefreshHandle, type WidgetProps } from './refresh';

const keyOf = ({ id }: EavModel) => String(id);

/** An application's list inside a widget, refreshed with the desktop; `carousel` holds the props that show it. */
export function useWidgetList<M extends EavModel>(ref: WidgetProps['ref'], options: EavListOptions<M>) {
  const list = useEavList(options);
  useRefreshHandle(ref, list.refreshSearchItems);
  const hasFailed = list.hasError || list.bidSearchItemHasError;
  const carousel = {
    data: list.searchList,
    keyExtractor: keyOf,
    loading: list.refreshing || !(list.isAnswered || hasFailed),
    pagingLoading: list.nextPageLoading,
    nextPage: list.nextPage,
  };
  return { list, hasFailed, carousel };
}
