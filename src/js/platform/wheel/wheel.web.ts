import type { letWheelMoveStrips as Declared } from './wheel';

const scrolls = (overflow: string) => overflow === 'auto' || overflow === 'scroll';
const rolls = (element: Element) =>
  element.scrollHeight > element.clientHeight && scrolls(getComputedStyle(element).overflowY);
const isStrip = (element: Element) =>
  element.scrollWidth > element.clientWidth && scrolls(getComputedStyle(element).overflowX);

function closest(from: Element | null, test: (element: Element) => boolean): Element | undefined {
  for (let element = from; element; element = element.parentElement) if (test(element)) return element;
  return undefined;
}

/** One turn of a wheel is a burst of events, and should turn one page. */
const PAGE_PAUSE = 300;
let turnedAt = Number.NEGATIVE_INFINITY;

/** Moves a strip on, and says whether there was room. */
function move(strip: Element, { deltaY, timeStamp }: WheelEvent): boolean {
  const left = deltaY < 0 ? strip.scrollLeft : strip.scrollWidth - strip.clientWidth - strip.scrollLeft;
  if (left < 1) return false;
  if (getComputedStyle(strip).scrollSnapType === 'none') {
    strip.scrollLeft += deltaY;
  } else if (timeStamp - turnedAt >= PAGE_PAUSE) {
    turnedAt = timeStamp;
    // The browser goes on to the next place to rest at.
    strip.scrollBy({ left: Math.sign(deltaY), behavior: 'smooth' });
  }
  return true;
}

/** A trackpad moves strips by itself: what it rolls down is the page. Only its events are in this proportion. */
const isOfTrackpad = (event: WheelEvent & { wheelDeltaY?: number }) =>
  event.wheelDeltaY === -3 * event.deltaY;

/** How far a hand on the wheel moves the pointer without meaning to. */
const UNMEANT = 16;
/** Where the pointer was when it last rolled the page or pressed. A strip that has come beneath it since is not meant. */
let rested = { x: Number.NEGATIVE_INFINITY, y: 0 };
const rest = ({ clientX: x, clientY: y }: MouseEvent) => {
  rested = { x, y };
};
const isMeant = (event: WheelEvent) =>
  !isOfTrackpad(event) && Math.hypot(event.clientX - rested.x, event.clientY - rested.y) > UNMEANT;

function moveStrip(event: WheelEvent) {
  if (event.ctrlKey || Math.abs(event.deltaX) >= Math.abs(event.deltaY)) return;
  const strip = closest(event.target as Element, (element) => rolls(element) || isStrip(element));
  const mayMove = strip && !rolls(strip) && (isMeant(event) || !closest(strip.parentElement, rolls));
  // A turn that already scrolls the page cannot be cancelled, and goes on with the page.
  if (event.cancelable && mayMove && move(strip, event)) event.preventDefault();
  else rest(event);
}

export const letWheelMoveStrips: typeof Declared = () => {
  document.addEventListener('wheel', moveStrip, { passive: false });
  document.addEventListener('pointerdown', rest, { capture: true, passive: true });
};
