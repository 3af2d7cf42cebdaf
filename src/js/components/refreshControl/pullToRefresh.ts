import { followMouse } from '@/platform/touches';
import { refreshByKey } from './refreshByKey';

/** How far a list is pulled before it refreshes. */
const ENOUGH = 110;

interface Parts {
  /** Holds the scrolling element as its first child. */
  list: HTMLElement;
  spinner: HTMLElement;
  /** The list is inverted, and its top is at the bottom. */
  inverted?: boolean;
  onRefresh: () => void;
}

/** Watches for a pull at the top of a list, by a finger or a mouse, and for F5. Returns a disposer. */
export function pullToRefresh({ list, spinner, inverted, onRefresh }: Parts): () => void {
  const watching = new AbortController();
  const { signal } = watching;
  let from: { x: number; y: number } | undefined;
  let pulled = 0;

  const show = (distance: number) => {
    pulled = distance;
    // Clears the inline style once the pull has ended.
    spinner.style.opacity = distance > 0 ? String(Math.min(1, distance / ENOUGH)) : '';
    spinner.style.transform = distance > 0 ? `translateY(${Math.min(distance, ENOUGH) / 4}px)` : '';
  };
  const isAtTop = () => (list.firstElementChild?.scrollTop ?? 0) <= 0;
  const wayDown = (dy: number) => dy * (inverted ? -1 : 1);
  // A movement that starts upwards or sideways is not a pull.
  const isPull = (dx: number, dy: number) => wayDown(dy) >= Math.abs(dx);
  const letGo = () => {
    const isEnough = pulled >= ENOUGH;
    show(0);
    if (isEnough) onRefresh();
  };
  const listen = (
    name: 'touchstart' | 'touchmove' | 'touchend' | 'touchcancel',
    react: (e: TouchEvent) => void,
  ) => list.addEventListener(name, react, { passive: false, signal });

  listen('touchstart', ({ touches }) => {
    const [finger] = touches;
    from = finger && touches.length === 1 && isAtTop() ? { x: finger.clientX, y: finger.clientY } : undefined;
  });
  listen('touchmove', (event) => {
    const [finger] = event.touches;
    if (!from || !finger) return;
    const [dx, dy] = [finger.clientX - from.x, finger.clientY - from.y];
    if (pulled === 0 && !isPull(dx, dy)) {
      from = undefined;
      return;
    }
    if (event.cancelable) event.preventDefault();
    show(Math.max(0, wayDown(dy)));
  });
  listen('touchend', () => {
    from = undefined;
    letGo();
  });
  listen('touchcancel', () => {
    from = undefined;
    show(0);
  });

  const pull = (down: PointerEvent) => {
    if (!isAtTop()) return;
    followMouse(down, { isOwn: isPull, move: (_, dy) => show(Math.max(0, wayDown(dy))), end: letGo });
  };
  list.addEventListener('pointerdown', pull, { signal });

  const stopKey = refreshByKey(list, onRefresh);
  return () => {
    watching.abort();
    stopKey();
  };
}
