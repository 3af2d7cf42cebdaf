/** Smaller differences are the browser's own bars sliding in and out. */
const SMALLEST_KEYBOARD = 120;

/** A browser has no keyboard events: the height is the difference between the layout and the visual viewport. */
export function watchKeyboardHeight(listener: (height: number) => void): () => void {
  const visible = window.visualViewport;
  if (!visible) return () => {};
  const report = () => {
    const covered = document.body.clientHeight - visible.height * visible.scale;
    listener(covered >= SMALLEST_KEYBOARD ? Math.round(covered) : 0);
  };
  report();
  visible.addEventListener('resize', report);
  return () => visible.removeEventListener('resize', report);
}
