import { useMemo, useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import Animated, { useReducedMotion } from 'react-native-reanimated';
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

  const moving = {
    animationDuration: answered ? TIME_OUT : TIME_IN,
    animationTimingFunction: 'ease-out',
    animationFillMode: 'both',
  } as const;
  const fade = answered ? fades.out : fades.in;
  const slide = answered ? slides.out : slides.in;

  return (
    <Animated.View style={[styles.fill, moving, { animationName: fade }]}>
      <Pressable accessible={false} tabIndex={-1} style={styles.backdrop} onPress={dismiss}>
        <Animated.View style={[moving, { animationName: reduced ? fade : slide }]}>
          <Dialog
            testID="dialog_modalize"
            model={model}
            onAccept={answer(props.onAccept)}
            onDiscard={answer(props.onDiscard)}
          />
        </Animated.View>
      </Pressable>
    </Animated.View>
  );
}

const unseen = { opacity: 0 };
const seen = { opacity: 1 };
const below = { transform: [{ translateY: 300 }] };
const here = { transform: [{ translateY: 0 }] };
const fades = { in: { from: unseen, to: seen }, out: { from: seen, to: unseen } };
const slides = { in: { from: below, to: here }, out: { from: here, to: below } };

const styles = StyleSheet.create({
  fill: { flex: 1 },
  backdrop: { flex: 1, justifyContent: 'center', backgroundColor: ColorTheme.BLACK_0_48 },
});
