import type { View } from 'react-native';

export { followMouse } from './followMouse';

/**
 * For the ref of a view that handles drags. A browser treats a quick move as a page fling, and the next tap as stopping
 * it: moves that `isOwn` claims, by their distance so far, are prevented.
 */
export function keepTouches(view: View | null, isOwn: (dx: number, dy: number) => boolean) {
  const element = view as Partial<HTMLElement> | null;
  let from = { x: 0, y: 0 };
  const start = ({ touches: [touch] }: TouchEvent) => {
    if (touch) from = { x: touch.clientX, y: touch.clientY };
  };
  const move = (event: TouchEvent) => {
    const [touch] = event.touches;
    if (touch && event.cancelable && isOwn(touch.clientX - from.x, touch.clientY - from.y))
      event.preventDefault();
  };
  element?.addEventListener?.('touchstart', start, { passive: true });
  element?.addEventListener?.('touchmove', move, { passive: false });
  return () => {
    element?.removeEventListener?.('touchstart', start);
    element?.removeEventListener?.('touchmove', move);
  };
}
