import { observer } from 'mobx-react-lite';
import { useCallback } from 'react';
import { type ListRenderItem, StyleSheet } from 'react-native';
import { FlatList } from '@/base/flatList';
import { Text } from '@/base/text';
import { PagesFooter } from '@/components/failure';
import { RefreshControl } from '@/components/refreshControl';
import { useNearEnd } from '@/components/scroll';
import { GlobalStyles } from '@/theme';
import type { CommunicationsChatModel } from '../stores';
import { CommunicationChatCell } from './CommunicationChatCell';
import type { CommunicationsChatListModel } from './CommunicationsChatListModel';

const keyOf = ({ id }: CommunicationsChatModel) => String(id);

/** The chats with clients. */
export const CommunicationsChatList = observer(function CommunicationsChatList({
  model,
  isShown,
}: {
  model: CommunicationsChatListModel;
  isShown: boolean;
}) {
  const { chatService } = model;
  const { loader } = chatService;
  const nearEnd = useNearEnd(loader.nextPage, isShown);
  const renderItem = useCallback<ListRenderItem<CommunicationsChatModel>>(
    ({ item }) => <CommunicationChatCell model={item} chatService={chatService} />,
    [chatService],
  );
  return (
    <FlatList
      data={chatService.data}
      renderItem={renderItem}
      keyExtractor={keyOf}
      windowSize={5}
      {...nearEnd}
      scrollEventThrottle={16}
      refreshControl={<RefreshControl refreshing={chatService.refreshing} onRefresh={model.refresh} />}
      ListEmptyComponent={
        loader.isAnswered ? <Text style={styles.empty}>У вас нет чатов с клиентами</Text> : null
      }
      ListFooterComponent={
        <PagesFooter loading={chatService.nextPageLoading} failed={loader.hasFailed} onRetry={loader.retry} />
      }
    />
  );
});

const styles = StyleSheet.create({ empty: { ...GlobalStyles.EmptyText, padding: 16, textAlign: 'center' } });
