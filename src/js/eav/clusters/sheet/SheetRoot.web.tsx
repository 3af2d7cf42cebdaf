import { StyleSheet, View } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import type { SheetRoot as Declared } from './SheetRoot';

/** A pointer that moves less than this is a press. */
const TREMOR = 10;
const first = { capture: true, passive: true };

/** Keeps from the sheet what it would take for a drag of its own. The listeners go with their element. */
const sortGestures = (view: View | null) => {
  const element = view as unknown as HTMLElement | null;
  if (!element) return;
  let start = { clientX: 0, clientY: 0 };
  let isSideways: boolean | undefined;
  const wayTo = ({ clientX, clientY }: typeof start) =>
    [Math.abs(clientX - start.clientX), Math.abs(clientY - start.clientY)] as const;

  const begin = (event: PointerEvent) => {
    start = event;
    isSideways = undefined;
  };
  // Until the sheet is fully up, its list cancels every move of a finger that it hears of, in any direction.
  const move = (event: TouchEvent) => {
    const [across, along] = wayTo(event.touches[0] ?? start);
    isSideways ??= across > along;
    if (isSideways) event.stopPropagation();
  };
  // The sheet follows a mouse drag, so the release lands on the dragged card as a click. A keyboard click has no
  // coordinates.
  const click = (event: MouseEvent) => {
    if (event.detail > 0 && Math.hypot(...wayTo(event)) > TREMOR) event.stopPropagation();
  };
  // To reveal the focused element a browser scrolls even the clipping frame, and the user could not scroll it back.
  const holdFrame = (event: Event) => {
    const scrolled = event.target as Element;
    // Where nothing has scrolled down, setting the place would only stop a strip's glide.
    if (scrolled.scrollTop !== 0 && getComputedStyle(scrolled).overflowY === 'hidden') scrolled.scrollTop = 0;
  };
  element.addEventListener('scroll', holdFrame, first);
  element.addEventListener('pointerdown', begin, first);
  element.addEventListener('touchmove', move, first);
  element.addEventListener('click', click, first);
};

export const SheetRoot: typeof Declared = (props) => (
  <View ref={sortGestures} style={styles.over}>
    <GestureHandlerRootView {...props} style={styles.over} />
  </View>
);

const styles = StyleSheet.create({ over: { ...StyleSheet.absoluteFill, pointerEvents: 'box-none' } });
