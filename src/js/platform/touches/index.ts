import type { View } from 'react-native';

/**
 * For the ref of a view that follows a finger. A browser takes a quick move for a fling of the page, and the tap after it
 * for the hand that stops the fling: moves that `isOwn` claims, by their way so far, are kept from it.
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
