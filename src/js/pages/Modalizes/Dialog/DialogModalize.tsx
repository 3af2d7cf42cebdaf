import { useMemo, useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { type Keyframe, KeyframesView, type Movement, useReducedMotion } from '@/platform/motion';
import { type DialogInputs, DialogService } from '@/services/dialogs';
import { type ScreenProps, useHardwareBack } from '@/services/navigation';
import { ColorTheme } from '@/theme';
import { Dialog } from './Dialog';
import { DialogModel } from './DialogModel';

const TIME_IN = 250;
const TIME_OUT = 200;

export default function DialogModalize({ componentId, ...props }: DialogInputs & ScreenProps) {
  const { label, description, isDestructive, discardText, actionText } = props;
  const reduced = useReducedMotion();
  const [answered, setAnswered] = useState(false);
  const model = useMemo(
    () => new DialogModel({ label, description, isDestructive, discardText, actionText }),
    [label, description, isDestructive, discardText, actionText],
  );

  /** Closes first, so that what the answer opens stands above no dialog. */
  const answer = (give?: () => void) => () => {
    if (answered) return;
    setAnswered(true);
    setTimeout(() => void DialogService.closeDialog({ componentId }).then(give), TIME_OUT);
  };
  const dismiss = answer(props.onDismiss);
  useHardwareBack(dismiss);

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

const movement = (from: Keyframe, to: Keyframe, duration: number): Movement => ({
  keyframes: { '0%': from, '100%': to },
  duration,
});
const unseen = { opacity: 0 };
const seen = { opacity: 1 };
const below = { transform: [{ translateY: 300 }] };
const here = { transform: [{ translateY: 0 }] };
const fadeIn = movement(unseen, seen, TIME_IN);
const fadeOut = movement(seen, unseen, TIME_OUT);
const slideIn = movement(below, here, TIME_IN);
const slideOut = movement(here, below, TIME_OUT);

const styles = StyleSheet.create({
  fill: { flex: 1 },
  backdrop: { flex: 1, justifyContent: 'center', backgroundColor: ColorTheme.BLACK_0_48 },
});
