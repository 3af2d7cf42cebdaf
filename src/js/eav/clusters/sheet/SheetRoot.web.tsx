import { type ComponentProps, useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { refreshByKey } from '@/components/refreshControl';
import type { SheetRoot as Declared } from './SheetRoot';

type Props = ComponentProps<typeof Declared>;

/** A pointer that moves less than this is a press. */
const TREMOR = 10;
const first = { capture: true, passive: true };

/** Hides events from the sheet that it would take for a drag. The listeners are removed with the element. */
function sortGestures(element: HTMLElement) {
  let start = { clientX: 0, clientY: 0 };
  let isSideways: boolean | undefined;
  const wayTo = ({ clientX, clientY }: typeof start) =>
    [Math.abs(clientX - start.clientX), Math.abs(clientY - start.clientY)] as const;

  const begin = (event: PointerEvent) => {
    start = event;
    isSideways = undefined;
  };
  // Until the sheet is fully raised, its list cancels every touch movement, horizontal ones included.
  const move = (event: TouchEvent) => {
    const [across, along] = wayTo(event.touches[0] ?? start);
    isSideways ??= across > along;
    if (isSideways) event.stopPropagation();
  };
  // The sheet follows a mouse drag, so the release is a click on the dragged card. A click by keyboard has no
  // coordinates.
  const click = (event: MouseEvent) => {
    if (event.detail > 0 && Math.hypot(...wayTo(event)) > TREMOR) event.stopPropagation();
  };
  // A browser scrolls even a clipping frame to show the focused element. The user could not scroll it back.
  const holdFrame = (event: Event) => {
    const scrolled = event.target as Element;
    // Only if the frame has scrolled: setting its place would else stop a gliding strip.
    if (scrolled.scrollTop !== 0 && getComputedStyle(scrolled).overflowY === 'hidden') scrolled.scrollTop = 0;
  };
  element.addEventListener('scroll', holdFrame, first);
  element.addEventListener('pointerdown', begin, first);
  element.addEventListener('touchmove', move, first);
  element.addEventListener('click', click, first);
}

/** Wheel events with shorter pauses belong to the same turn of the wheel. */
const PAUSE = 200;

/** Moves the sheet before its list scrolls. */
function moveFirst(element: HTMLElement, { sheet, place, highest }: Omit<Props, 'onRefresh' | 'children'>) {
  const watching = new AbortController();
  let last = 0;
  let way = 0;
  let isFromTop = false;
  const turn = (event: WheelEvent) => {
    const { deltaX, deltaY, ctrlKey, timeStamp } = event;
    if (ctrlKey || Math.abs(deltaX) >= Math.abs(deltaY)) return;
    const isNew = timeStamp - last > PAUSE;
    last = timeStamp;
    way = isNew || way * deltaY < 0 ? deltaY : way + deltaY;
    const isAtTop = event.composedPath().every((one) => !(one as Partial<Element>).scrollTop);
    isFromTop = isAtTop && (isNew || isFromTop);
    // The animation's last part is too slow to wait for.
    const isUp = place.get() > highest - 0.01;
    if (deltaY > 0 ? isUp : !isUp || !isFromTop) return;
    event.preventDefault();
    // A trackpad also reports a finger that rests on it or swipes the photos.
    if (Math.abs(way) < TREMOR) return;
    if (deltaY > 0) sheet.current?.expand();
    else sheet.current?.snapToIndex(1);
  };
  // After the sheet was lowered, the mouse is over the map: the rest of the same turn must not zoom it.
  const keepFromMap = (event: WheelEvent) => {
    if (element.contains(event.target as Node) || event.timeStamp - last > PAUSE) return;
    last = event.timeStamp;
    event.preventDefault();
    event.stopPropagation();
  };
  const options = { passive: false, signal: watching.signal };
  element.parentElement!.addEventListener('wheel', keepFromMap, { ...options, capture: true });
  element.addEventListener('wheel', turn, options);
  element.addEventListener('roll', turn as EventListener, options);
  return () => watching.abort();
}

export const SheetRoot: typeof Declared = ({ sheet, place, highest, onRefresh, children }) => {
  const view = useRef<View>(null);
  const element = () => view.current as unknown as HTMLElement;
  useEffect(() => sortGestures(element()), []);
  useEffect(() => moveFirst(element(), { sheet, place, highest }), [sheet, place, highest]);
  useEffect(() => refreshByKey(element(), onRefresh), [onRefresh]);
  return (
    <View ref={view} style={styles.over}>
      <GestureHandlerRootView style={styles.over}>{children}</GestureHandlerRootView>
    </View>
  );
};

const styles = StyleSheet.create({ over: { ...StyleSheet.absoluteFill, pointerEvents: 'box-none' } });
