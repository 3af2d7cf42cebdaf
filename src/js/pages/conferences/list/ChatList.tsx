import { observer } from 'mobx-react-lite';
import { useCallback } from 'react';
import type { ListRenderItem, ScrollViewProps } from 'react-native';
import { FlatList } from '@/base/flatList';
import { SvgImageHint } from '@/base/illustrations';
import { PagesFooter } from '@/components/failure';
import { RefreshControl } from '@/components/refreshControl';
import { useNearEnd } from '@/components/scroll';
import { type MyConference, useConferenceListService } from '../stores';
import { ConferenceCell } from './ConferenceCell';
import { type CorporativeConfListModeModel, useOpenConference } from './listMode';

interface Props {
  model: CorporativeConfListModeModel;
  isShown: boolean;
  onScroll: NonNullable<ScrollViewProps['onScroll']>;
}

const keyOf = ({ id }: MyConference) => String(id);

/** The conferences with colleagues. */
export const ChatList = observer(function ChatList({ model, isShown, onScroll }: Props) {
  const { conferences, refreshing, nextPageLoading, hasFailed, updateList, nextPage, retry } =
    useConferenceListService();
  const nearEnd = useNearEnd(nextPage, isShown);
  const open = useOpenConference(model);
  const renderItem = useCallback<ListRenderItem<MyConference>>(
    ({ item }) => <ConferenceCell item={item} onPress={open} />,
    [open],
  );
  return (
    <FlatList
      data={conferences}
      renderItem={renderItem}
      keyExtractor={keyOf}
      windowSize={5}
      {...nearEnd}
      onScroll={(event) => {
        onScroll(event);
        nearEnd.onScroll(event);
      }}
      scrollEventThrottle={16}
      refreshControl={<RefreshControl refreshing={refreshing} onRefresh={updateList} />}
      ListEmptyComponent={
        refreshing || hasFailed ? null : (
          <SvgImageHint imageName="EmptyNotification" text="У вас нет конференций" />
        )
      }
      ListFooterComponent={<PagesFooter loading={nextPageLoading} failed={hasFailed} onRetry={retry} />}
    />
  );
});
