import type { letWheelMoveStrips as Declared } from './wheel';

const scrolls = (overflow: string) => overflow === 'auto' || overflow === 'scroll';

/** The nearest thing that scrolls, if it does so sideways. Pages that snap into place are no strip. */
function stripAround(target: Element | null): Element | undefined {
  for (let element = target; element; element = element.parentElement) {
    const { overflowX, overflowY, scrollSnapType } = getComputedStyle(element);
    if (scrolls(overflowY) && element.scrollHeight > element.clientHeight) return undefined;
    if (scrolls(overflowX) && element.scrollWidth > element.clientWidth) {
      return scrollSnapType === 'none' ? element : undefined;
    }
  }
  return undefined;
}

function moveStrip(event: WheelEvent) {
  // A turn that already scrolls the page cannot be cancelled, and goes on with the page.
  if (!event.cancelable || event.ctrlKey || Math.abs(event.deltaX) >= Math.abs(event.deltaY)) return;
  const strip = stripAround(event.target as Element);
  if (!strip) return;
  const before = strip.scrollLeft;
  strip.scrollLeft += event.deltaY;
  // At the strip's end the wheel is the page's again.
  if (strip.scrollLeft !== before) event.preventDefault();
}

export const letWheelMoveStrips: typeof Declared = () =>
  document.addEventListener('wheel', moveStrip, { passive: false });
