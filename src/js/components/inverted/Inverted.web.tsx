import { useEffect, useRef } from 'react';
import { View } from 'react-native';
import { GlobalStyles } from '@/theme';
import type * as Declared from './Inverted';

const scrolls = (target: EventTarget): target is HTMLElement =>
  target instanceof HTMLElement &&
  target.scrollHeight > target.clientHeight &&
  /auto|scroll/.test(getComputedStyle(target).overflowY);

/** Touch scrolling works in the flipped list, but the mouse wheel has to be reversed. */
function turnWheel(event: WheelEvent) {
  const list = event.composedPath().find(scrolls);
  if (!list || event.ctrlKey || Math.abs(event.deltaX) > Math.abs(event.deltaY)) return;
  event.preventDefault();
  list.scrollTop -= event.deltaY;
}

export const Inverted: typeof Declared.Inverted = ({ style, children }) => {
  const view = useRef<View>(null);
  useEffect(() => {
    const element = view.current as unknown as HTMLElement;
    // Tells `platform/desk` to reverse the keys, too.
    element.dataset.inverted = '';
    element.addEventListener('wheel', turnWheel, { passive: false });
    return () => element.removeEventListener('wheel', turnWheel);
  }, []);
  return (
    <View ref={view} style={[GlobalStyles.VerticallyInverted, style]}>
      {children}
    </View>
  );
};

export const invertedList: typeof Declared.invertedList = {};
