/** How far a finger pulls before it refreshes. */
const ENOUGH = 110;

interface Parts {
  /** Holds the scrolling element as its first child. */
  list: HTMLElement;
  spinner: HTMLElement;
  /** The list is inverted, and its top is at the bottom. */
  inverted?: boolean;
  onRefresh: () => void;
}

/** Watches for a pull at the top of a list. Returns a disposer. */
export function pullToRefresh({ list, spinner, inverted, onRefresh }: Parts): () => void {
  const watching = new AbortController();
  let from: { x: number; y: number } | undefined;
  let pulled = 0;

  const show = (distance: number) => {
    pulled = distance;
    // Clears the inline style once the pull has ended.
    spinner.style.opacity = distance > 0 ? String(Math.min(1, distance / ENOUGH)) : '';
    spinner.style.transform = distance > 0 ? `translateY(${Math.min(distance, ENOUGH) / 4}px)` : '';
  };
  const listen = (
    name: 'touchstart' | 'touchmove' | 'touchend' | 'touchcancel',
    react: (e: TouchEvent) => void,
  ) => list.addEventListener(name, react, { passive: false, signal: watching.signal });

  listen('touchstart', ({ touches }) => {
    const [finger] = touches;
    const isAtTop = (list.firstElementChild?.scrollTop ?? 0) <= 0;
    from = finger && touches.length === 1 && isAtTop ? { x: finger.clientX, y: finger.clientY } : undefined;
  });
  listen('touchmove', (event) => {
    const [finger] = event.touches;
    if (!from || !finger) return;
    const distance = (finger.clientY - from.y) * (inverted ? -1 : 1);
    const aside = Math.abs(finger.clientX - from.x);
    // A touch that first moves up or sideways is not a pull.
    if (pulled === 0 && (distance < 0 || distance < aside)) {
      from = undefined;
      return;
    }
    if (event.cancelable) event.preventDefault();
    show(Math.max(0, distance));
  });
  listen('touchend', () => {
    const isEnough = pulled >= ENOUGH;
    from = undefined;
    show(0);
    if (isEnough) onRefresh();
  });
  listen('touchcancel', () => {
    from = undefined;
    show(0);
  });
  return () => watching.abort();
}
