/** With a smaller movement a press of the mouse is still a click. */
const TREMOR = 8;

const BUTTONS = 'button, [role=button], [role=tab], [role=checkbox]';

/** Whether dragging the mouse from this element selects text. */
const selects = (element: Element) =>
  element.matches('input, textarea, [contenteditable] *') ||
  (!element.closest(BUTTONS) && [...element.childNodes].some(({ nodeType }) => nodeType === Node.TEXT_NODE));

/** Else the click that ends a drag would press the dragged element. */
function stopClick() {
  const stop = (event: Event) => event.stopPropagation();
  addEventListener('click', stop, true);
  setTimeout(() => removeEventListener('click', stop, true));
}

/** The presses that already drag something: of several drags only the first one that fits starts. */
const taken = new WeakSet<PointerEvent>();

interface Drag {
  /** Whether a movement in this direction starts the drag. */
  isOwn(dx: number, dy: number): boolean;
  move(dx: number, dy: number, event: PointerEvent): void;
  end(event: PointerEvent): void;
}

/** Lets a mouse drag what a browser lets only a finger drag. */
export function followMouse(down: PointerEvent, { isOwn, move, end }: Drag) {
  if (down.pointerType !== 'mouse' || down.button !== 0 || selects(down.target as Element)) return;
  const held = new AbortController();
  const options = { capture: true, signal: held.signal };
  let isDragged = false;
  const follow = (event: PointerEvent) => {
    const [dx, dy] = [event.clientX - down.clientX, event.clientY - down.clientY];
    if (!isDragged && Math.hypot(dx, dy) < TREMOR) return;
    if (!isDragged && (taken.has(down) || !isOwn(dx, dy))) return held.abort();
    isDragged = true;
    taken.add(down);
    move(dx, dy, event);
  };
  const letGo = (event: PointerEvent) => {
    held.abort();
    if (!isDragged) return;
    stopClick();
    end(event);
  };
  const prevent = (event: Event) => event.preventDefault();
  addEventListener('dragstart', prevent, options);
  addEventListener('selectstart', prevent, options);
  addEventListener('pointermove', follow, options);
  addEventListener('pointerup', letGo, options);
  addEventListener('pointercancel', letGo, options);
}
