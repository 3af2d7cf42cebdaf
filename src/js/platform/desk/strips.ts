import { followMouse } from '../touches';
import { around, inUse } from './elements';
import { isForPage } from './keys';

/** A released strip glides as far as the mouse would move in so many milliseconds. */
const GLIDE = 250;
/** By this time a gliding strip has stopped. */
const REST = 600;

const isStrip = (element: Element) =>
  element.scrollWidth > element.clientWidth && /auto|scroll/.test(getComputedStyle(element).overflowX);

const snapping = new WeakMap<HTMLElement, string>();
const gliding = new WeakMap<HTMLElement, ReturnType<typeof setTimeout>>();

/** Turns the browser's snapping off, which would hold back a strip while it is dragged. */
function free(strip: HTMLElement) {
  if (!snapping.has(strip)) snapping.set(strip, strip.style.scrollSnapType);
  strip.style.scrollSnapType = 'none';
}

const settle = (strip: HTMLElement) => {
  strip.style.scrollSnapType = snapping.get(strip) ?? '';
};

/** The position at which the browser would snap a strip that is scrolled to `left`. */
function restNear(strip: HTMLElement, left: number) {
  settle(strip);
  // Reading the position makes the browser snap to the old place now. Later that would undo the next line.
  void strip.scrollLeft;
  strip.scrollLeft = left;
  return strip.scrollLeft;
}

function glide(strip: HTMLElement, left: number) {
  const start = strip.scrollLeft;
  const rest = restNear(strip, left);
  free(strip);
  strip.scrollLeft = start;
  // Not `scrollTo`, which React Native's view replaces by its own.
  strip.scrollBy({ left: rest - start, behavior: 'smooth' });
  gliding.set(strip, setTimeout(settle, REST, strip));
}

function takeStrip(down: PointerEvent) {
  const strip = around<HTMLElement>(down.target as Element, isStrip);
  if (!strip) return;
  const start = strip.scrollLeft;
  let last = down;
  let speed = 0;
  followMouse(down, {
    // The press may have begun to drag something within the strip, which then cannot scroll.
    isOwn: (dx, dy) => Math.abs(dx) > Math.abs(dy) && isStrip(strip),
    move(dx, _, event) {
      clearTimeout(gliding.get(strip));
      free(strip);
      strip.scrollLeft = start - dx;
      speed = (event.clientX - last.clientX) / Math.max(1, event.timeStamp - last.timeStamp);
      last = event;
    },
    end({ timeStamp }) {
      const isThrown = timeStamp - last.timeStamp < 50;
      // A throw turns one page at most.
      const farthest = strip.clientWidth / 2;
      const way = isThrown ? Math.min(farthest, Math.max(-farthest, speed * GLIDE)) : 0;
      glide(strip, strip.scrollLeft - way);
    },
  });
}

const STEPS: Partial<Record<string, number>> = { ArrowLeft: -1, ArrowRight: 1 };

/** Tab leaves a `toolbar`, and the arrows move the focus within it. */
function walkToolbar(event: KeyboardEvent) {
  const control = event.target as HTMLElement;
  const toolbar = control.closest('[role=toolbar]');
  if (!toolbar) return;
  const controls = [...toolbar.querySelectorAll<HTMLElement>('button, [role=button]')];
  if (event.key === 'Tab') for (const one of controls) one.tabIndex = one === control ? 0 : -1;
  const step = STEPS[event.key];
  if (!step || !isForPage(event)) return;
  event.preventDefault();
  controls[controls.indexOf(control) + step]?.focus();
}

/** Whether an element holds pages that fill the screen, like those of the photo viewer. */
const arePages = (element: Element) => element.clientHeight > innerHeight / 2 && isStrip(element);

const turn = (pages: Element | null | undefined, step: number) =>
  pages?.scrollBy({ left: step * pages.clientWidth, behavior: 'smooth' });

function turnByKey(event: KeyboardEvent) {
  const step = STEPS[event.key];
  if (step && isForPage(event)) turn(inUse().find(arePages), step);
}

const isList = (element: Element) => /auto|scroll/.test(getComputedStyle(element).overflowY);

/** Wheel events with shorter pauses belong to the same turn of the wheel. */
const PAUSE = 200;
/** Smaller movements are ignored: a trackpad also reports a finger that rests on it or swipes to the side. */
const TREMOR = 10;
let lastWheel = 0;
let way = 0;

/** Where no list can scroll, each turn of the wheel shows the next or the previous page. */
function turnByWheel({ target, deltaX, deltaY, ctrlKey, timeStamp }: WheelEvent) {
  if (timeStamp - lastWheel > PAUSE) way = 0;
  lastWheel = timeStamp;
  if (ctrlKey || Math.abs(deltaX) >= Math.abs(deltaY) || around(target as Element, isList)) return;
  const before = way;
  way += deltaY;
  if (Math.abs(before) < TREMOR && Math.abs(way) >= TREMOR)
    turn(around(target as Element, arePages), Math.sign(deltaY));
}

/** A browser itself scrolls strips only by touch, and by a wheel turned sideways or with Shift. */
export function letStripsMove() {
  addEventListener('pointerdown', takeStrip, true);
  addEventListener('keydown', walkToolbar, true);
  addEventListener('keydown', turnByKey);
  addEventListener('wheel', turnByWheel, { passive: true });
}
