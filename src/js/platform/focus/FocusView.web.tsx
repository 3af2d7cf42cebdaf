import { useLayoutEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { FocusView as Declared } from './FocusView';
import { isLost, lastPlace, returnFocus } from './place';

export const FocusView: typeof Declared = ({ arrival, style, ...props }) => {
  const view = useRef<View>(null);
  const [opener] = useState(lastPlace);

  useLayoutEffect(() => {
    const element = view.current as unknown as HTMLElement;
    const comesIn = arrival === undefined ? isLost() : !element.contains(document.activeElement);
    if (comesIn) element.focus({ preventScroll: true });
  }, [arrival]);

  useLayoutEffect(() => {
    const element = view.current as unknown as HTMLElement;
    return () => {
      if (element.contains(document.activeElement)) setTimeout(returnFocus, 0, opener);
    };
  }, [opener]);
  return <View ref={view} tabIndex={-1} {...props} style={[style, styles.unmarked]} />;
};

const styles = StyleSheet.create({ unmarked: { outlineStyle: 'solid', outlineWidth: 0 } });
