import { type ReactNode, useRef, useState } from 'react';
import { PanResponder, type PanResponderGestureState, StyleSheet, View } from 'react-native';
import { type Transition, TransitionView } from '@/platform/motion';
import { keepTouches } from '@/platform/touches';
import { HapticFeedbackService } from './HapticFeedbackService';

const ACTION_WIDTH = 128;
const START = 10;

const following: Transition = { of: ['transform'], duration: 0 };
const settling: Transition = { of: ['transform'], duration: 200, curve: 'ease-out' };

const goesLeft = (dx: number, dy: number) => -dx > Math.abs(dy) * 2;
const keepSwipes = (view: View | null) => keepTouches(view, goesLeft);
const pulls = (_: unknown, { dx, dy }: PanResponderGestureState) => -dx > START && goesLeft(dx, dy);
const isEnough = ({ dx }: PanResponderGestureState) => -dx > ACTION_WIDTH / 2;

interface Props {
  /** Moves in at the right edge of the row, and takes no presses. */
  action: ReactNode;
  isOpen: boolean;
  /** Called when the finger is lifted after more than half of the action's width. */
  onOpen(): void;
  children: ReactNode;
}

/** A row that can be pulled to the left, without the gesture libraries: every session loads this tab. */
export function SwipeRow({ action, isOpen, onOpen, children }: Props) {
  const [pulled, setPulled] = useState<number>();
  const open = useRef(onOpen);
  open.current = onOpen;
  const [{ panHandlers }] = useState(() => {
    let wasEnough = false;
    const end = () => {
      wasEnough = false;
      setPulled(undefined);
    };
    return PanResponder.create({
      onMoveShouldSetPanResponderCapture: pulls,
      onPanResponderTerminationRequest: () => false,
      onPanResponderMove(_, gesture) {
        if (isEnough(gesture) && !wasEnough)
          HapticFeedbackService.trigger({ variant: 'NotificationReadAction' });
        wasEnough = isEnough(gesture);
        setPulled(Math.min(Math.max(0, -gesture.dx), ACTION_WIDTH));
      },
      onPanResponderRelease(_, gesture) {
        if (isEnough(gesture)) open.current();
        end();
      },
      onPanResponderTerminate: end,
    });
  });

  const shift = isOpen ? ACTION_WIDTH : (pulled ?? 0);
  // A mouse that is released over the row would also click it.
  const pointerEvents = isOpen || pulled !== undefined ? 'none' : 'auto';
  return (
    <View ref={keepSwipes} {...panHandlers} style={styles.frame}>
      <TransitionView
        transition={pulled === undefined ? settling : following}
        style={{ transform: [{ translateX: -shift }], pointerEvents }}
      >
        {children}
        <View aria-hidden={shift === 0} style={styles.action}>
          {action}
        </View>
      </TransitionView>
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { overflow: 'hidden', userSelect: 'none' },
  action: { position: 'absolute', top: 0, bottom: 0, left: '100%', width: ACTION_WIDTH },
});
