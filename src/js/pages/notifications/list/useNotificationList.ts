import { useEffect, useMemo, useRef } from 'react';
import type { FlatList } from '@/base/flatList';
import type { ScrollView } from '@/base/scrolling';
import type { SortDirection } from '@/eav/requests';
import { toActionSheetModalize } from '@/services/sheets';
import { ALL_GROUPS, mainNotificationService, type ReadOption } from '../stores';

const ORDERS = [
  { key: 'desc', title: 'Сначала новые' },
  { key: 'asc', title: 'Сначала старые' },
] as const;

/** The actions of the tab's controls. The first page is loaded at the start of the session, not here. */
export function useNotificationList<Row>({ filter, networkService } = mainNotificationService) {
  const list = useRef<FlatList<Row>>(null);
  const chips = useRef<ScrollView>(null);
  const scrolling = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(scrolling.current), []);

  return useMemo(() => {
    const refreshList = () => {
      scrolling.current = setTimeout(() => list.current?.scrollToOffset({ offset: 0, animated: true }));
      void networkService.loader.refresh();
    };
    return {
      list,
      chips,
      refreshList,
      showGroup(alias: string) {
        filter.setCurrentAlias(alias);
        refreshList();
      },
      showReadOption(option: ReadOption) {
        chips.current?.scrollTo({ x: 0, animated: true });
        filter.setCurrentAlias(ALL_GROUPS);
        filter.setReadOption(option);
        refreshList();
      },
      askForOrder: () =>
        void toActionSheetModalize<SortDirection>({
          sections: [{ key: '0', data: ORDERS }],
          selectedKeys: filter.currentSortOrderSet,
          onKeySelected(order) {
            filter.setCurrentSortOrder(order);
            refreshList();
          },
        }),
    };
  }, [filter, networkService]);
}
