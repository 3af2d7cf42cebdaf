import { useEffect, useLayoutEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import type { LayerViewProps } from './LayerView';

/** Where the focus was: the control with all that lies around it, and how far down it stood. */
interface Place {
  path: HTMLElement[];
  top: number;
}

const CONTROLS = 'button, [tabindex="0"]';

const topEdge = (element: Element) => element.getBoundingClientRect().top;

/** Finds the control that had the focus, or the nearest one to its place if its row has gone since. */
function controlAt({ path, top }: Place) {
  const [control, ...around] = path;
  if (control?.isConnected) return control;
  const distance = (one: Element) => Math.abs(topEdge(one) - top);
  const left = around.find((element) => element.isConnected)?.querySelectorAll<HTMLElement>(CONTROLS) ?? [];
  return [...left].sort((a, b) => distance(a) - distance(b))[0];
}

export function LayerView({ beneath, holdsFocus, screen, style, children }: LayerViewProps) {
  const view = useRef<View>(null);
  const places = useRef(new WeakMap<object, Place>()).current;
  const shown = useRef(screen);
  shown.current = screen;

  useEffect(() => {
    const layer = view.current as unknown as HTMLElement;
    layer.addEventListener('focusin', (event) => {
      const path = event.composedPath() as HTMLElement[];
      if (shown.current) places.set(shown.current, { path, top: topEdge(path[0]!) });
    });
    // Only the focus that a cover took away is given back: a field that was left must not call the keyboard again.
    layer.addEventListener('focusout', ({ target }) => {
      if (shown.current && !(target as Element).closest('[inert]')) places.delete(shown.current);
    });
  }, [places]);

  useLayoutEffect(() => {
    const layer = view.current as unknown as HTMLElement;
    /** A pressed tab keeps the focus, and so does an input that took it as it was drawn. */
    const isInUse = ({ activeElement: control } = document) =>
      control !== layer && layer.contains(control) && !control?.closest('[inert]');
    if (!holdsFocus || isInUse()) return;
    const place = screen && places.get(screen);
    if (place) controlAt(place)?.focus({ preventScroll: true });
    if (!isInUse()) layer.focus({ preventScroll: true });
  }, [holdsFocus, screen, places]);

  return (
    <View
      ref={view}
      tabIndex={-1}
      pointerEvents="box-none"
      aria-hidden={beneath}
      {...{ inert: beneath }}
      style={[style, styles.unmarked]}
    >
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ unmarked: { outlineStyle: 'solid', outlineWidth: 0 } });
