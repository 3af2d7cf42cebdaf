import { followMouse } from '../touches';
import { around, inUse } from './elements';
import { isForPage } from './keys';

/** For how many milliseconds a strip goes on at the speed of a mouse that has let go. */
const GLIDE = 250;
/** By then a strip that glides has come to rest. */
const REST = 600;

const isStrip = (element: Element) =>
  element.scrollWidth > element.clientWidth && /auto|scroll/.test(getComputedStyle(element).overflowX);

const snapping = new WeakMap<HTMLElement, string>();
const gliding = new WeakMap<HTMLElement, ReturnType<typeof setTimeout>>();

/** The browser's snapping would hold back a strip that is moved. */
function free(strip: HTMLElement) {
  if (!snapping.has(strip)) snapping.set(strip, strip.style.scrollSnapType);
  strip.style.scrollSnapType = 'none';
}

const settle = (strip: HTMLElement) => {
  strip.style.scrollSnapType = snapping.get(strip) ?? '';
};

/** Where the browser lets a strip rest that is sent to this place. */
function restNear(strip: HTMLElement, left: number) {
  settle(strip);
  // Asked for its place, it first goes back to where it last came to rest, and would forget where it is sent.
  void strip.scrollLeft;
  strip.scrollLeft = left;
  return strip.scrollLeft;
}

function glide(strip: HTMLElement, left: number) {
  const start = strip.scrollLeft;
  const rest = restNear(strip, left);
  free(strip);
  strip.scrollLeft = start;
  // React Native's view has put a `scrollTo` of its own in the way.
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
    // By now a press may carry what lies in the strip, which then stands still.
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
      // No throw turns two pages.
      const farthest = strip.clientWidth / 2;
      const way = isThrown ? Math.min(farthest, Math.max(-farthest, speed * GLIDE)) : 0;
      glide(strip, strip.scrollLeft - way);
    },
  });
}

const STEPS: Partial<Record<string, number>> = { ArrowLeft: -1, ArrowRight: 1 };

/** Tab leaves a `toolbar`, and arrows go along it. */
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

/** Pages that fill the screen, as the photo viewer's. */
const arePages = (element: Element) => element.clientHeight > innerHeight / 2 && isStrip(element);

const turn = (pages: Element | null | undefined, step: number) =>
  pages?.scrollBy({ left: step * pages.clientWidth, behavior: 'smooth' });

function turnByKey(event: KeyboardEvent) {
  const step = STEPS[event.key];
  if (step && isForPage(event)) turn(inUse().find(arePages), step);
}

const isList = (element: Element) => /auto|scroll/.test(getComputedStyle(element).overflowY);

/** A wheel that goes on within this time is still the same turn. */
const PAUSE = 200;
/** A trackpad also tells of a finger that only rests on it, or that swipes to the side. */
const TREMOR = 10;
let lastWheel = 0;
let way = 0;

/** Where nothing can roll, each turn of a wheel is a page. */
function turnByWheel({ target, deltaX, deltaY, ctrlKey, timeStamp }: WheelEvent) {
  if (timeStamp - lastWheel > PAUSE) way = 0;
  lastWheel = timeStamp;
  if (ctrlKey || Math.abs(deltaX) >= Math.abs(deltaY) || around(target as Element, isList)) return;
  const before = way;
  way += deltaY;
  if (Math.abs(before) < TREMOR && Math.abs(way) >= TREMOR)
    turn(around(target as Element, arePages), Math.sign(deltaY));
}

/** A finger moves a strip by itself, and a wheel that is turned sideways or with Shift. */
export function letStripsMove() {
  addEventListener('pointerdown', takeStrip, true);
  addEventListener('keydown', walkToolbar, true);
  addEventListener('keydown', turnByKey);
  addEventListener('wheel', turnByWheel, { passive: true });
}
