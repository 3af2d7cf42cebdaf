import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { knobs, storyOf } from '@/base/story';
import { Text } from '@/base/text';
import { ColorTheme, GlobalStyles } from '@/theme';
import { wait } from '@/utils/wait';
import { ChatFooter } from './ChatFooter';
import type { WrittenMessage } from './ChatInputModel';

const modes = ['send', 'edit'] as const;
const appearances = ['Default', 'Shadow'] as const;

/** The sent text is below the bar: the catalogue's settings need the other half of the screen. */
function Bar() {
  const [sent, setSent] = useState('');
  const isRefused = knobs.boolean('отправка не удаётся', false);
  const take = async ({ text, attachments = [] }: WrittenMessage) => {
    await wait(1000);
    if (isRefused) throw new Error('Refused');
    setSent([text, ...attachments.map(({ localAttach }) => localAttach?.fileName)].join('\n'));
  };
  return (
    <View style={styles.page}>
      <ChatFooter
        draft="story"
        mode={knobs.arrayItem('mode', 0, modes).value}
        appearance={knobs.arrayItem('appearance', 0, appearances).value}
        hasAttachments={knobs.boolean('hasAttachments', true)}
        focusedMessage={{ text: knobs.text('focusedMessage', 'Показ перенесли на субботу') }}
        onSendWithPromise={take}
        onEditableSend={take}
      />
      <Text style={[GlobalStyles.EmptyText, styles.sent]}>{sent}</Text>
    </View>
  );
}

export default storyOf('Components', 'ChatFooter', Bar);

const styles = StyleSheet.create({
  page: { flex: 1, paddingTop: 16, backgroundColor: ColorTheme.WHITE },
  sent: { padding: 16 },
});
