import { observer } from 'mobx-react-lite';
import { useEffect, useRef } from 'react';
import type { ListRenderItem } from 'react-native';
import { FlatList } from '@/base/flatList';
import { ZemlarKeyboardAvoidingView } from '@/base/keyboard';
import { Text } from '@/base/text';
import { TopBar } from '@/base/topBar';
import { ChatFooter, type WrittenMessage } from '@/components/chatInput';
import { PagesFooter } from '@/components/failure';
import { Inverted, invertedList } from '@/components/inverted';
import { RefreshControl } from '@/components/refreshControl';
import { useNearEnd, useScrollComponentWithOffsetDetect } from '@/components/scroll';
import { GlobalStyles } from '@/theme';
import type { ActivityFeed } from './ActivityFeed';
import { styles } from './CommentsFeed.styles';
import { EavModelGroupActivityCommentComponent } from './EavModelGroupActivityCommentComponent';
import type { GroupActivity } from './GroupActivity';

interface Props {
  title: string;
  feed: ActivityFeed;
  /** Called with each comment before it is sent. */
  onSend?: () => void;
}

const keyOf = ({ group_id }: GroupActivity) => String(group_id);
const renderItem: ListRenderItem<GroupActivity> = ({ item }) => (
  <EavModelGroupActivityCommentComponent item={item} />
);

/** The activities and comments of a record, with an input for new comments. */
export const CommentsFeed = observer(function CommentsFeed({ title, feed, onSend }: Props) {
  const { detectFlag, onScroll } = useScrollComponentWithOffsetDetect({ offset: 0 });
  const nearEnd = useNearEnd(feed.nextPage);
  const list = useRef<FlatList<GroupActivity>>(null);
  useEffect(() => feed.open(), [feed]);
  const send = async (message: WrittenMessage) => {
    onSend?.();
    await feed.send(message);
    list.current?.scrollToOffset({ offset: 0, animated: true });
  };
  return (
    <ZemlarKeyboardAvoidingView style={styles.page}>
      <TopBar title={title} showBack />
      <Inverted style={styles.list}>
        {/* No FlashList: it measures positions on the screen, and this list is upside down. */}
        <FlatList
          {...invertedList}
          ref={list}
          windowSize={5}
          data={feed.groups}
          renderItem={renderItem}
          keyExtractor={keyOf}
          {...nearEnd}
          onScroll={(event) => {
            onScroll(event);
            nearEnd.onScroll(event);
          }}
          scrollEventThrottle={16}
          refreshControl={
            <RefreshControl inverted refreshing={feed.pagination.refreshing} onRefresh={feed.refresh} />
          }
          ListEmptyComponent={<Empty feed={feed} />}
          ListFooterComponent={<Footer feed={feed} />}
        />
      </Inverted>
      <ChatFooter
        draft={`comments/${feed.network.alias}/${feed.network.modelId}`}
        mode="send"
        placeholder="Комментарий"
        appearance={detectFlag ? 'Shadow' : 'Default'}
        onSendWithPromise={send}
      />
    </ZemlarKeyboardAvoidingView>
  );
});

/** The empty text is shown only after a successful reply. */
const Empty = observer(function Empty({ feed }: { feed: ActivityFeed }) {
  if (feed.pagination.loading || feed.hasFailed) return null;
  return <Text style={[GlobalStyles.EmptyText, styles.empty, styles.turned]}>Нет комментариев</Text>;
});

const Footer = observer(function Footer({ feed }: { feed: ActivityFeed }) {
  const { hasFailed, pagination } = feed;
  return (
    <PagesFooter
      loading={pagination.nextPageLoading}
      failed={hasFailed}
      onRetry={feed.retry}
      style={styles.turned}
    />
  );
});
