import { useMemo, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ZemlarKeyboardAvoidingView } from '@/base/keyboard';
import { ModalizeFooter, ModalizeHeader } from '@/components/modalize';
import { RichTextEditor } from '@/platform/richText';
import { leave, useUnsaved } from '@/services/leaving';
import { NavigationService, type ScreenProps, useHardwareBack } from '@/services/navigation';
import type { HtmlEditorInputs } from '@/services/sheets';
import { ColorTheme } from '@/theme';
import { DebounceConstants, debounce } from '@/utils/debounce';

/** Edits an HTML text on a screen of its own. */
export default function HtmlEditorModal({
  componentId,
  title,
  text,
  onNewText,
}: HtmlEditorInputs & ScreenProps) {
  const [kept, setKept] = useState(text);
  const newest = useRef(text);
  const answered = useRef(false);
  const [resets, setResets] = useState(0);
  const keep = useMemo(() => debounce(setKept, DebounceConstants.textInput), []);
  const isChanged = kept !== text;

  const dismiss = () => {
    answered.current = true;
    keep.cancel();
    void NavigationService.dismissModal(componentId);
  };
  const apply = () => {
    if (answered.current) return;
    // Not `kept`, which is debounced and may lack the last letters.
    onNewText(newest.current);
    dismiss();
  };
  const reset = () => {
    keep.cancel();
    newest.current = text;
    setKept(text);
    setResets(resets + 1);
  };
  useUnsaved(() => newest.current !== text);
  const close = () => void leave(componentId, dismiss);
  useHardwareBack(close);

  return (
    <ZemlarKeyboardAvoidingView style={styles.page}>
      <ModalizeHeader supportTopSafeArea title={title} onClosePressed={close} />
      <View style={styles.editor}>
        <RichTextEditor
          key={resets}
          html={text}
          typed={kept}
          placeholder="Введите текст"
          onChange={async (html) => {
            newest.current = html;
            keep(html);
          }}
        />
      </View>
      <ModalizeFooter
        needToShowLine
        supportBottomSafeArea
        Left={{ title: 'Сбросить', state: isChanged ? 'enabled' : 'disabled', onPress: reset }}
        Right={{ title: 'Изменить', disabled: !isChanged, onPress: apply }}
      />
    </ZemlarKeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: ColorTheme.WHITE },
  editor: { flex: 1 },
});
