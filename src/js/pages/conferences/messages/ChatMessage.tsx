import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { RowPress } from '@/base/appearance';
import { Avatar } from '@/base/avatar';
import { SvgIcon } from '@/base/icons';
import { Spinner } from '@/base/spinner';
import { CommentService } from '@/components/mentions';
import { useComponentId } from '@/services/navigation';
import { ColorTheme } from '@/theme';
import { takeFirstLetters } from '@/utils/strings';
import { Bubble, BubbleText } from './Bubble';
import { ChatMessageAttachments } from './ChatMessageAttachments';
import { type MessageInChat, offerMessageActions } from './messageActions';
import { isPicture } from './pictures';

/** One message of a conference. A tap anywhere on its row opens its actions. */
export const ChatMessage = observer(function ChatMessage(props: MessageInChat) {
  const { item, conference } = props;
  const componentId = useComponentId();
  const own = conference.isMine(item);
  const author = !own && conference.isGroupConference ? item.serverMessage?.author : undefined;
  return (
    <RowPress
      role="button"
      style={[styles.row, own && styles.own]}
      onPress={() => offerMessageActions(props, componentId)}
    >
      {!item.serverMessage && <SendingMark failed={item.hasError} />}
      {author && <Avatar size={36} url={author.avatar} title={takeFirstLetters({ str: author.fio })} />}
      <Bubble
        own={own}
        author={author?.fio}
        time={item.dateText}
        style={item.attachments.some(isPicture) && styles.wide}
      >
        <ChatMessageAttachments message={item}>
          <BubbleText text={CommentService.removeHtmlTags(item.text)} />
        </ChatMessageAttachments>
      </Bubble>
    </RowPress>
  );
});

const SendingMark = ({ failed }: { failed: boolean }) =>
  failed ? (
    <View role="img" aria-label="Не отправлено" style={styles.mark}>
      <SvgIcon name="AttentionSmall" width={16} height={16} Stroke={ColorTheme.Red_600P} />
    </View>
  ) : (
    <Spinner size={16} aria-label="Отправляется" style={styles.mark} />
  );

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-end', columnGap: 8 },
  own: { justifyContent: 'flex-end' },
  wide: { flexGrow: 1 },
  mark: { marginBottom: 8 },
});
