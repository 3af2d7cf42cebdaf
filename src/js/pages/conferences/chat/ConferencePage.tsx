import { observer } from 'mobx-react-lite';
import { useCallback } from 'react';
import { StyleSheet, View } from 'react-native';
import { SvgImageHint } from '@/base/illustrations';
import { ZemlarKeyboardAvoidingView } from '@/base/keyboard';
import { ChatFooter } from '@/components/chatInput';
import { PagesFooter } from '@/components/failure';
import { useScrollComponentWithOffsetDetect } from '@/components/scroll';
import type { ScreenOptions, ScreenProps } from '@/services/navigation';
import { ColorTheme } from '@/theme';
import { ChatMessage } from '../messages/ChatMessage';
import type { ConferenceInputs } from '../openers';
import type { ObservableMessage } from '../stores';
import { ConferenceHeader } from './ConferenceHeader';
import { MessageList, type MessageListProps } from './MessageList';
import { UnreadIndicator } from './UnreadIndicator';
import { useConference } from './useConference';

export const options: ScreenOptions = { backSwipe: false };

export default observer(function ConferencePage(props: ScreenProps & ConferenceInputs) {
  const screen = useConference(props);
  const { model } = screen;
  const { conference, focusedMessage } = model;
  const { detectFlag: isScrolled, onScroll } = useScrollComponentWithOffsetDetect({ offset: 0 });
  return (
    <ZemlarKeyboardAvoidingView style={styles.page}>
      <ConferenceHeader componentId={props.componentId} conference={conference} />
      <View style={styles.messages}>
        <Messages screen={screen} onScroll={onScroll} />
        <UnreadIndicator store={model.counterUnreadMessageStore} onPress={screen.onIndicatorPressed} />
      </View>
      {!conference.readonly && (
        <ChatFooter
          draft={conference.draftKey}
          mode={focusedMessage ? 'edit' : 'send'}
          appearance={isScrolled ? 'Shadow' : 'Default'}
          focusedMessage={focusedMessage}
          onSendWithPromise={screen.send}
          onEditableSend={model.edit}
          onEndSpecificMode={model.setFocusedMessage}
        />
      )}
    </ZemlarKeyboardAvoidingView>
  );
});

interface MessagesProps extends Pick<MessageListProps<ObservableMessage>, 'onScroll'> {
  screen: ReturnType<typeof useConference>;
}

const keyOf = ({ rowKey }: ObservableMessage) => rowKey;

const Messages = observer(function Messages({ screen, onScroll }: MessagesProps) {
  const { conference, pages, startEdit } = screen.model;
  const renderMessage = useCallback(
    (item: ObservableMessage) => <ChatMessage item={item} conference={conference} onStartEdit={startEdit} />,
    [conference, startEdit],
  );
  return (
    <MessageList
      ref={screen.list}
      data={conference.messages}
      keyExtractor={keyOf}
      renderMessage={renderMessage}
      refreshing={pages.refreshing}
      onRefresh={pages.refresh}
      onEndReached={pages.nextPage}
      onScroll={onScroll}
      onViewableItemsChanged={screen.onViewableItemsChanged}
      empty={
        !pages.refreshing &&
        !pages.hasError && <SvgImageHint imageName="EmptyNotification" text="У вас нет сообщений" />
      }
      oldestEnd={
        <PagesFooter loading={pages.nextPageLoading} failed={pages.hasError} onRetry={pages.retry} />
      }
    />
  );
});

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: ColorTheme.WHITE },
  messages: { flex: 1 },
});
