import { useEffect, useRef, useState } from 'react';
import { type GestureResponderEvent, PanResponder, type PanResponderGestureState } from 'react-native';

interface Strip {
  count: number;
  itemWidth: number;
  /** Room before the first item and after the last. */
  padding: number;
  /** The width of the part that is seen. */
  width: number;
  /** How far the strip is scrolled. */
  offset: { current: number };
  scrollTo: (x: number) => void;
  onDrop: (from: number, to: number) => void;
}

interface Drag {
  from: number;
  /** How far the dragged item has come within the strip. */
  moved: number;
}

const TICK = 16;
/** How far the strip goes on in a tick while an item is held at its edge. */
const STEP = 8;

const between = (least: number, value: number, most: number) => Math.max(least, Math.min(value, most));

/** Long-press drag to reorder the strip's items, with auto-scroll at its edges. */
export function useReorder(strip: Strip) {
  const latest = useRef(strip);
  latest.current = strip;
  const [drag, setDrag] = useState<Drag>();
  const hold = useRef<{ from: number; finger: number; startedAt: number; taken: boolean }>(undefined);
  const timer = useRef<ReturnType<typeof setInterval>>(undefined);
  useEffect(() => () => clearInterval(timer.current), []);

  const targetOf = ({ from, moved }: Drag) =>
    between(0, from + Math.round(moved / strip.itemWidth), strip.count - 1);

  const [actions] = useState(() => {
    const movedOf = ({ finger, startedAt }: NonNullable<typeof hold.current>) =>
      finger + latest.current.offset.current - startedAt;
    const follow = () => {
      if (hold.current) setDrag({ from: hold.current.from, moved: movedOf(hold.current) });
    };
    const scrollAtEdge = () => {
      const { count, itemWidth, padding, width, offset, scrollTo } = latest.current;
      if (!hold.current?.taken) return;
      const seenAt = padding + hold.current.from * itemWidth + hold.current.finger - hold.current.startedAt;
      const step = seenAt < 0 ? -STEP : seenAt + itemWidth > width ? STEP : 0;
      const end = Math.max(0, count * itemWidth + 2 * padding - width);
      const next = between(0, offset.current + step, end);
      if (next === offset.current) return;
      offset.current = next;
      scrollTo(next);
      follow();
    };
    const end = () => {
      const held = hold.current;
      hold.current = undefined;
      clearInterval(timer.current);
      setDrag(undefined);
      if (!held?.taken) return;
      const { count, itemWidth, onDrop } = latest.current;
      const to = between(0, held.from + Math.round(movedOf(held) / itemWidth), count - 1);
      if (to !== held.from) onDrop(held.from, to);
    };
    return {
      start(from: number) {
        hold.current = { from, finger: 0, startedAt: latest.current.offset.current, taken: false };
        clearInterval(timer.current);
        timer.current = setInterval(scrollAtEdge, TICK);
        follow();
      },
      /** The finger has left the item: lifted, unless the strip has taken it over. */
      letGo() {
        setTimeout(() => hold.current && !hold.current.taken && end());
      },
      handlers: PanResponder.create({
        onMoveShouldSetPanResponderCapture: () => hold.current !== undefined,
        onPanResponderTerminationRequest: () => false,
        onPanResponderGrant: () => {
          if (hold.current) hold.current.taken = true;
        },
        onPanResponderMove: (_: GestureResponderEvent, { dx }: PanResponderGestureState) => {
          if (hold.current) hold.current.finger = dx;
          follow();
        },
        onPanResponderRelease: end,
        onPanResponderTerminate: end,
      }).panHandlers,
    };
  });

  /** Where an item stands while another is carried past it. */
  const shiftOf = (index: number): number => {
    if (!drag) return 0;
    if (index === drag.from) return drag.moved;
    const to = targetOf(drag);
    if (index > drag.from && index <= to) return -strip.itemWidth;
    return index < drag.from && index >= to ? strip.itemWidth : 0;
  };
  return { ...actions, dragged: drag?.from, shiftOf };
}
