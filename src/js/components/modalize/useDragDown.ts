import { useCallback, useRef, useState } from 'react';
import {
  type GestureResponderEvent,
  PanResponder,
  type PanResponderGestureState,
  type View,
} from 'react-native';
import { keepTouches } from '@/platform/touches';

const START = 10;
const pulls = (_: GestureResponderEvent, { dx, dy }: PanResponderGestureState) =>
  dy > START && dy > Math.abs(dx);

/**
 * Follows a finger that pulls a sheet down, and reports how far and how fast (points per ms) it moved at the
 * end. What holds the sheet scrolls instead, unless the finger is on the sheet's title.
 */
export function useDragDown(
  holders: ReadonlySet<string>,
  onLetGo: (distance: number, speed: number) => void,
) {
  const [distance, setDistance] = useState(0);
  const letGo = useRef(onLetGo);
  letGo.current = onLetGo;
  const [handlers] = useState(() => {
    const follow = {
      onPanResponderMove: (_: GestureResponderEvent, { dy }: PanResponderGestureState) =>
        setDistance(Math.max(0, dy)),
      onPanResponderRelease: (_: GestureResponderEvent, { dy, vy }: PanResponderGestureState) => {
        setDistance(0);
        letGo.current(Math.max(0, dy), vy);
      },
      onPanResponderTerminate: () => setDistance(0),
    };
    return {
      panel: PanResponder.create({
        ...follow,
        onMoveShouldSetPanResponderCapture: (event, state) => holders.size === 0 && pulls(event, state),
      }).panHandlers,
      title: PanResponder.create({ ...follow, onMoveShouldSetPanResponder: pulls }).panHandlers,
    };
  });
  const ref = useCallback(
    (view: View | null) => keepTouches(view, (_, dy) => holders.size === 0 && dy > 0),
    [holders],
  );
  return { distance, ref, ...handlers };
}
