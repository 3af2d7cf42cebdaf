import type { letWheelMoveStrips as Declared } from './wheel';

const scrolls = (overflow: string) => overflow === 'auto' || overflow === 'scroll';

export const pagedByWheel = { dataSet: { pagedByWheel: '' } };

/** The nearest thing that scrolls, if it does so sideways. */
function stripAround(target: Element | null): Element | undefined {
  for (let element = target; element; element = element.parentElement) {
    const { overflowX, overflowY } = getComputedStyle(element);
    if (scrolls(overflowY) && element.scrollHeight > element.clientHeight) return undefined;
    if (scrolls(overflowX) && element.scrollWidth > element.clientWidth) return element;
  }
  return undefined;
}

/** One turn of a wheel is a burst of events, and should turn one page. */
const PAGE_PAUSE = 400;
let turnedAt = Number.NEGATIVE_INFINITY;

function turnPage(pager: Element, { deltaY, timeStamp }: WheelEvent) {
  if (!pager.closest('[data-paged-by-wheel]') || timeStamp - turnedAt < PAGE_PAUSE) return;
  turnedAt = timeStamp;
  pager.scrollLeft += Math.sign(deltaY) * pager.clientWidth;
}

function moveStrip(event: WheelEvent) {
  // A turn that already scrolls the page cannot be cancelled, and goes on with the page.
  if (!event.cancelable || event.ctrlKey || Math.abs(event.deltaX) >= Math.abs(event.deltaY)) return;
  const strip = stripAround(event.target as Element);
  if (!strip) return;
  if (getComputedStyle(strip).scrollSnapType !== 'none') return turnPage(strip, event);
  const before = strip.scrollLeft;
  strip.scrollLeft += event.deltaY;
  // At the strip's end the wheel is the page's again.
  if (strip.scrollLeft !== before) event.preventDefault();
}

export const letWheelMoveStrips: typeof Declared = () =>
  document.addEventListener('wheel', moveStrip, { passive: false });
