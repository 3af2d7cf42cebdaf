import { around, inUse } from './elements';
import { isForPage } from './keys';

const rolls = (element: Element) =>
  element.scrollHeight > element.clientHeight && /auto|scroll/.test(getComputedStyle(element).overflowY);

const listAround = (target: Element) => around(target, rolls);

const isInverted = (list: Element) => Boolean(list.closest('[data-inverted]'));

/** Asks the views around a list whether it may scroll. The sheet over a map, for example, moves first. */
const isFree = (list: Element, deltaY: number) =>
  list.dispatchEvent(new WheelEvent('roll', { deltaY, bubbles: true, cancelable: true }));

/**
 * A view that floats over a list without being part of it, like a card's bar, would block the wheel: so the
 * list beneath it scrolls. Beside the app's frame the main list does.
 */
function rollBeneath(event: WheelEvent) {
  const { deltaX, deltaY, clientX, clientY } = event;
  if (event.defaultPrevented || event.ctrlKey || Math.abs(deltaX) >= Math.abs(deltaY)) return;
  if (listAround(event.target as Element)) return;
  const beneath = () =>
    document.elementsFromPoint(clientX, clientY).find((one) => rolls(one) && !one.closest('[inert]'));
  const list = event.target === document.documentElement ? mainList() : beneath();
  if (list && isFree(list, deltaY)) list.scrollBy(0, isInverted(list) ? -deltaY : deltaY);
}

/** The largest list that can be seen and used. */
function mainList() {
  const size = ({ clientWidth, clientHeight }: Element) => clientWidth * clientHeight;
  return inUse()
    .filter(rolls)
    .sort((a, b) => size(b) - size(a))[0];
}

/** The distances that browsers scroll by these keys. */
const ROW = 40;
const PAGE = 0.875;

function wayOf({ key, shiftKey }: KeyboardEvent, list: Element) {
  const page = list.clientHeight * PAGE;
  const ways: Partial<Record<string, number>> = {
    ArrowUp: -ROW,
    ArrowDown: ROW,
    PageUp: -page,
    PageDown: page,
    Home: -list.scrollHeight,
    End: list.scrollHeight,
    ' ': shiftKey ? -page : page,
  };
  return ways[key];
}

const KEYS = /^(Arrow(Up|Down)|Page(Up|Down)|Home|End| )$/;

/** By this time smooth scrolling has ended, also on a busy machine. */
const GLIDE = 1500;

/** The place to which the last key scrolls a list: the next key counts from there. */
let aim: { list: Element; top: number; until: number } | undefined;

function roll(list: Element, event: KeyboardEvent) {
  event.preventDefault();
  const way = wayOf(event, list)!;
  if (!isFree(list, way)) return;
  const isGliding = aim?.list === list && event.timeStamp < aim.until;
  const start = isGliding ? aim!.top : list.scrollTop;
  const farthest = list.scrollHeight - list.clientHeight;
  const wanted = start + way * (isInverted(list) ? -1 : 1);
  const top = Math.max(0, Math.min(farthest, wanted));
  aim = { list, top, until: event.timeStamp + GLIDE };
  // While a key is held, each smooth scroll would be replaced before it has moved the list.
  list.scrollBy({ top: top - list.scrollTop, behavior: event.repeat ? 'instant' : 'smooth' });
}

/**
 * A browser scrolls only the focused list, an inverted one the wrong way, and may lose a key during smooth
 * scrolling. The focus may also be on a screen, on its bars, or nowhere.
 */
function rollByKey(event: KeyboardEvent) {
  if (!KEYS.test(event.key) || !isForPage(event)) return;
  const list = listAround(event.target as Element) ?? mainList();
  if (list) roll(list, event);
}

const BUTTONS = 'button, [role=button], [role=tab]';

/**
 * Whether the user cannot see that a button has the focus: a tab that was pressed by a pointer, or a button
 * that got the focus back from another screen. Space then scrolls the page.
 */
let isUnseen = false;

/** Tab moves the focus between controls, and the arrows move it within a row of tabs or cards. */
const movesFocus = ({ key, target }: KeyboardEvent) =>
  key === 'Tab' ||
  (/^Arrow(Left|Right)$/.test(key) && (target as Element).closest('[role=tablist], [role=toolbar]'));

function watchFocus() {
  let isByPointer = false;
  let isDown = false;
  const listen = (names: string[], react: () => void) => {
    for (const name of names) addEventListener(name, react, true);
  };
  listen(['pointerdown'], () => {
    isByPointer = true;
    isDown = true;
  });
  listen(['pointerup', 'pointercancel'], () => {
    isDown = false;
  });
  addEventListener('keydown', (event) => (isByPointer &&= !movesFocus(event)), true);
  addEventListener('focusin', ({ target }) => {
    isUnseen = isByPointer && (!isDown || (target as Element).matches('[role=tab]'));
  });
}

function keepSpaceForPage(event: KeyboardEvent) {
  const target = event.target as Element;
  if (event.key !== ' ' || !isUnseen || !target.matches(BUTTONS)) return;
  const list = listAround(target) ?? mainList();
  if (!list) return;
  event.stopImmediatePropagation();
  roll(list, event);
}

export function rollWhatIsMeant() {
  watchFocus();
  const takeOver = () => {
    aim = undefined;
  };
  for (const name of ['wheel', 'pointerdown'])
    addEventListener(name, takeOver, { capture: true, passive: true });
  addEventListener('wheel', rollBeneath, { passive: true });
  addEventListener('keydown', rollByKey);
  addEventListener('keydown', keepSpaceForPage, true);
}
