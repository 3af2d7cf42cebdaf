import { useSyncExternalStore } from 'react';

// react-native-web would give the visual viewport, which shrinks as the keyboard rises.
const read = () => ({ width: document.body.clientWidth, height: document.body.clientHeight });
let size: ReturnType<typeof read> | undefined;

// Reading costs a layout, so the size is read once for each `resize`, before the views ask for it.
function current() {
  if (!size) {
    size = read();
    addEventListener('resize', () => {
      size = read();
    });
  }
  return size;
}

const watch = (listener: () => void) => {
  addEventListener('resize', listener);
  return () => removeEventListener('resize', listener);
};

export const useWindowSize = () => useSyncExternalStore(watch, current);
