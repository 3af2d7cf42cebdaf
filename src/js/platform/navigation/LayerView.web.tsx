import { useEffect, useLayoutEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { controlAt, type Place, placeOf } from '../focus/place';
import { inert } from '../inert';
import type { LayerViewProps } from './LayerView';

export function LayerView({ beneath, holdsFocus, screen, style, children }: LayerViewProps) {
  const view = useRef<View>(null);
  const places = useRef(new WeakMap<object, Place>()).current;
  const shown = useRef(screen);
  shown.current = screen;

  useEffect(() => {
    const layer = view.current as unknown as HTMLElement;
    layer.addEventListener('focusin', (event) => {
      if (shown.current) places.set(shown.current, placeOf(event));
    });
    // Only a focus that another screen took is given back: an input that was left must not open the keyboard.
    layer.addEventListener('focusout', ({ target }) => {
      if (shown.current && !(target as Element).closest('[inert]')) places.delete(shown.current);
    });
  }, [places]);

  // Screen readers announce the layer by its title, which may appear or change after the focus has come.
  useLayoutEffect(() => {
    const layer = view.current as unknown as HTMLElement;
    const name = () => {
      const title = layer.querySelector('[aria-level="1"]:not([inert] *)')?.textContent || null;
      if (title === layer.getAttribute('aria-label')) return;
      for (const [attribute, value] of Object.entries({ role: 'group', 'aria-label': title }))
        if (title && value) layer.setAttribute(attribute, value);
        else layer.removeAttribute(attribute);
    };
    name();
    if (!holdsFocus) return;
    const watching = new MutationObserver(name);
    watching.observe(layer, { subtree: true, childList: true, characterData: true });
    return () => watching.disconnect();
  }, [screen, holdsFocus]);

  useLayoutEffect(() => {
    const layer = view.current as unknown as HTMLElement;
    /** Whether the layer has the focus: a pressed tab keeps it, and an input may take it when it is drawn. */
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
      {...inert(beneath)}
      style={[style, styles.unmarked]}
    >
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ unmarked: { outlineStyle: 'solid', outlineWidth: 0 } });
