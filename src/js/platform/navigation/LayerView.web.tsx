import { useEffect, useLayoutEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import type { LayerViewProps } from './LayerView';

export function LayerView({ beneath, holdsFocus, style, children }: LayerViewProps) {
  const view = useRef<View>(null);
  const opener = useRef<HTMLElement>(null);
  const element = () => view.current as unknown as HTMLElement;

  useEffect(() => {
    const layer = element();
    layer.addEventListener('focusin', ({ target }) => {
      opener.current = target as HTMLElement;
    });
    // Only the focus that a cover took away is given back: a field that was left must not call the keyboard again.
    layer.addEventListener('focusout', () => {
      if (!layer.inert) opener.current = null;
    });
  }, []);

  useLayoutEffect(() => {
    const layer = element();
    const isInside = () => layer.contains(document.activeElement);
    if (!holdsFocus || isInside()) return;
    opener.current?.focus({ preventScroll: true });
    if (!isInside()) layer.focus({ preventScroll: true });
  }, [holdsFocus]);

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
