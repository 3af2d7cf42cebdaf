/** The nearest element that fits, from this one upwards. */
export function around<Found extends Element>(start: Element, fits: (element: Element) => boolean) {
  let element: Element | null = start;
  while (element && !fits(element)) element = element.parentElement;
  return element as Found | null;
}

/** The elements that can be used: those that no other screen covers. */
export const inUse = () => [...document.querySelectorAll('div:not([inert], [inert] *)')];
