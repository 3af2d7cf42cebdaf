/** Where the focus was: the control with its parent elements, and its distance from the top. */
export interface Place {
  path: HTMLElement[];
  top: number;
}

const CONTROLS = 'button, [tabindex="0"]';

const topEdge = (element: Element) => element.getBoundingClientRect().top;

export function placeOf(event: Event): Place {
  const path = event.composedPath() as HTMLElement[];
  return { path, top: topEdge(path[0]!) };
}

/** Finds the control that had the focus or, if it has gone, the one nearest to its place. */
export function controlAt({ path, top }: Place) {
  const [control, ...around] = path;
  if (control?.isConnected) return control;
  const distance = (one: Element) => Math.abs(topEdge(one) - top);
  const left = around.find((element) => element.isConnected)?.querySelectorAll<HTMLElement>(CONTROLS) ?? [];
  return [...left].sort((a, b) => distance(a) - distance(b))[0];
}

let last: Place | undefined;
let wasKey = false;

/** Called once when the app starts. */
export function watchPlaces() {
  const note = (isKey: boolean) => () => {
    wasKey = isKey;
  };
  addEventListener('focusin', (event) => {
    last = placeOf(event);
  });
  addEventListener('keydown', note(true), true);
  addEventListener('pointerdown', note(false), true);
}

export const lastPlace = () => last;

let isBackSoon = false;

export const leaveForMoment = () => {
  isBackSoon = true;
};

/** Whether a user of keys has lost the focus. After a touch, giving it back could open the keyboard. */
export const isLost = () => wasKey && !isBackSoon && document.activeElement === document.body;

/** Gives the focus back if it is lost. */
export function returnFocus(place = last) {
  isBackSoon = false;
  if (place && isLost()) controlAt(place)?.focus({ preventScroll: true });
}
