import { LinearGradient } from 'expo-linear-gradient';
import { observer } from 'mobx-react-lite';
import { useLayoutEffect, useMemo, useRef } from 'react';
import { type PressableProps, type StyleProp, View, type ViewStyle } from 'react-native';
import { AppearancePressable, Appearances } from '@/base/appearance';
import { SvgIcon } from '@/base/icons';
import { useBottomInset } from '@/base/keyboard';
import { ScrollView } from '@/base/scrolling';
import { Spinner } from '@/base/spinner';
import { Text, type TextInput } from '@/base/text';
import type { ObservableAttach } from '@/components/attachments';
import { GrowingTextInput } from '@/components/growingInput';
import { toPickFromCameraRollModalize } from '@/components/media';
import { keepsFocus } from '@/platform/focus';
import { useUnsaved } from '@/services/leaving';
import { ColorTheme } from '@/theme';
import { VerticalLayoutAnimationNext } from '@/utils/layoutAnimation';
import { styles } from './ChatFooter.styles';
import { ChatInputAttach } from './ChatInputAttach';
import { ChatInputModel, type WrittenMessage } from './ChatInputModel';
import { draftOf } from './drafts';

export interface ChatFooterProps {
  style?: StyleProp<ViewStyle>;
  /** The key of the chat or record. An unsent text is kept under it. */
  draft: string;
  mode: 'send' | 'edit';
  /** Sends the message. The bar keeps the text until the promise resolves. */
  onSendWithPromise?: (message: WrittenMessage) => Promise<unknown>;
  /** Like `onSendWithPromise`, for callers that take the text at once. */
  onSend?: (message: WrittenMessage) => void;
  onEditableSend?: (message: WrittenMessage) => Promise<unknown>;
  /** The message that is being edited. */
  focusedMessage?: { readonly text: string };
  onEndSpecificMode?: () => void;
  appearance?: 'Shadow' | 'Default';
  placeholder?: string;
  hasAttachments?: boolean;
}

const transparent = 'rgba(36, 36, 36, 0)';
const shadow = [transparent, ColorTheme.BLACK_0_12] as const;

const byKeys = { 'aria-keyshortcuts': 'Control+Enter' } as PressableProps;

/** The input bar of chats and comments. */
export const ChatFooter = observer(function ChatFooter(props: ChatFooterProps) {
  const { mode, focusedMessage, hasAttachments = true, placeholder = 'Введите сообщение...' } = props;
  const input = useRef<TextInput>(null);
  const isEdit = mode === 'edit';
  const message = isEdit ? focusedMessage : undefined;
  const edited = message?.text;
  // A new model for each edited message: two may have the same text.
  const correction = useMemo(() => message && new ChatInputModel(message.text), [message]);
  const draft = draftOf(props.draft);
  const model = correction ?? draft;
  useLayoutEffect(() => {
    if (correction) input.current?.focus();
  }, [correction]);
  useUnsaved(() => Boolean(correction?.busy || correction?.canSend(edited)));

  const bottom = useBottomInset();
  const canSend = model.canSend(edited);
  const correct = async (message: WrittenMessage) => {
    await props.onEditableSend?.(message);
    // What the user has typed during the request belongs to the next message.
    draft.addBelow(model.text);
  };
  const send = () => {
    const hand = isEdit ? correct : (props.onSendWithPromise ?? props.onSend);
    if (canSend) void model.send((message) => hand?.(message));
  };

  return (
    <View style={[styles.bar, { paddingBottom: bottom }, props.style]}>
      {props.appearance === 'Shadow' && <LinearGradient colors={shadow} style={styles.shadow} />}
      {isEdit && <EditedMessage text={edited} onEnd={() => props.onEndSpecificMode?.()} />}
      <Attachments model={model} />
      <View style={styles.row}>
        {hasAttachments && <AttachButton model={model} />}
        <GrowingTextInput
          ref={input}
          aria-label={placeholder}
          // Shows the text that is being sent. As a placeholder it lets the user type the next one.
          placeholder={model.sending?.text || placeholder}
          placeholderTextColor={ColorTheme.DARK_GREY_EXTRA}
          scrollEnabled
          style={styles.input}
          value={model.text}
          onChangeText={model.setText}
        />
        <View {...keepsFocus}>
          <AppearancePressable
            additionalPressableProps={byKeys}
            stateAppearances={Appearances.icon}
            state={canSend ? undefined : 'disabled'}
            Icon={{
              name: isEdit ? 'Done' : 'Send',
              props: { Stroke: canSend ? ColorTheme.BLUE_600P : ColorTheme.DARK_GREY },
            }}
            onPress={send}
          />
          {model.busy && <Spinner aria-label="Отправляется" style={styles.spinner} />}
        </View>
      </View>
    </View>
  );
});

function AttachButton({ model }: { model: ChatInputModel }) {
  const pick = () =>
    void toPickFromCameraRollModalize({
      contentTypes: ['allFiles'],
      onSelectedPaths(files) {
        VerticalLayoutAnimationNext();
        model.pick(files);
      },
    });
  return (
    <AppearancePressable
      stateAppearances={Appearances.icon}
      Icon={{ name: 'Attach', props: { Stroke: ColorTheme.DARK_GREY } }}
      onPress={pick}
    />
  );
}

const Attachments = observer(function Attachments({ model }: { model: ChatInputModel }) {
  const { selectedItems } = model.attachments;
  if (selectedItems.length === 0) return null;
  const remove = (item: ObservableAttach) => {
    VerticalLayoutAnimationNext();
    model.remove(item);
  };
  return (
    <ScrollView horizontal style={styles.strip} contentContainerStyle={styles.tiles}>
      {selectedItems.map((item) => (
        <ChatInputAttach key={item.key} item={item} onDelete={remove} />
      ))}
    </ScrollView>
  );
});

const EditedMessage = ({ text, onEnd }: { text?: string; onEnd: () => void }) => (
  <View {...keepsFocus} style={styles.edited}>
    <SvgIcon name="Edit" width={24} height={24} Stroke={ColorTheme.BLUE_600P} />
    <View style={styles.editedTexts}>
      <Text numberOfLines={1} style={styles.editedTitle}>
        Редактирование
      </Text>
      <Text numberOfLines={1} style={styles.editedText}>
        {text}
      </Text>
    </View>
    <AppearancePressable
      stateAppearances={Appearances.icon}
      Icon={{ name: 'Cross', props: { Stroke: ColorTheme.DARK_GREY } }}
      onPress={onEnd}
    />
  </View>
);
