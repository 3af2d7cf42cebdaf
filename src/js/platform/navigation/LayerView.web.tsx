import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { View, type ViewStyle } from 'react-native';
import type { LayerViewProps } from './LayerView';

const unframed = { outlineStyle: 'none' } as unknown as ViewStyle;

function giveBack(opener: Element | null) {
  // An input would bring a phone's keyboard up again.
  const isFree = document.activeElement === document.body;
  if (isFree && opener instanceof HTMLElement && !opener.matches('input, textarea')) {
    opener.focus({ preventScroll: true });
  }
}

export function LayerView({ beneath, takesFocus, style, children }: LayerViewProps) {
  const view = useRef<View & HTMLElement>(null);
  const [opener] = useState(() => document.activeElement);
  useLayoutEffect(() => {
    if (view.current) view.current.inert = beneath;
  }, [beneath]);
  useEffect(() => {
    if (!takesFocus) return;
    if (!view.current?.contains(document.activeElement)) view.current?.focus({ preventScroll: true });
    return () => giveBack(opener);
  }, [takesFocus, opener]);
  return (
    <View
      ref={view}
      tabIndex={takesFocus ? -1 : undefined}
      style={[style, unframed]}
      pointerEvents="box-none"
      aria-hidden={beneath}
    >
      {children}
    </View>
  );
}
