import { useCallback, useEffect, useMemo, useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { between, fadeIn, fadeOut, TIME_IN, TIME_OUT } from '@/components/modalize';
import { KeyframesView, useReducedMotion } from '@/platform/motion';
import { navigationTree } from '@/platform/navigation';
import { type DialogInputs, DialogService } from '@/services/dialogs';
import { type ScreenProps, useHardwareBack } from '@/services/navigation';
import { ColorTheme } from '@/theme';
import { useObserved } from '@/utils/useObserved';
import { Dialog } from './Dialog';
import { DialogModel } from './DialogModel';

export default function DialogModalize({ componentId, ...props }: DialogInputs & ScreenProps) {
  const { label, description, isDestructive, discardText, actionText, about } = props;
  const reduced = useReducedMotion();
  const [answered, setAnswered] = useState(false);
  const model = useMemo(
    () => new DialogModel({ label, description, isDestructive, discardText, actionText }),
    [label, description, isDestructive, discardText, actionText],
  );

  /** The dialog closes first, so that it does not lie beneath a screen that the answer opens. */
  const answer = (give?: () => void) => () => {
    if (answered) return;
    setAnswered(true);
    setTimeout(() => void DialogService.closeDialog({ componentId }).then(give), TIME_OUT);
  };
  const dismiss = answer(props.onDismiss);
  useHardwareBack(dismiss);
  const isPointless = useObserved(useCallback(() => Boolean(about && !navigationTree.find(about)), [about]));
  useEffect(() => {
    if (isPointless) dismiss();
  });

  const fade = answered ? fadeOut : fadeIn;

  return (
    <KeyframesView movement={fade} style={styles.fill}>
      <Pressable accessible={false} tabIndex={-1} style={styles.backdrop} onPress={dismiss}>
        <KeyframesView movement={reduced ? fade : answered ? slideOut : slideIn}>
          <Dialog
            testID="dialog_modalize"
            model={model}
            onAccept={answer(props.onAccept)}
            onDiscard={answer(props.onDiscard)}
          />
        </KeyframesView>
      </Pressable>
    </KeyframesView>
  );
}

const slideIn = between(300, 0, TIME_IN);
const slideOut = between(0, 300);

const styles = StyleSheet.create({
  fill: { flex: 1 },
  backdrop: { flex: 1, justifyContent: 'center', backgroundColor: ColorTheme.BLACK_0_48 },
});
