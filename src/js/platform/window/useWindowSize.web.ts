import { useSyncExternalStore } from 'react';

// react-native-web would give the visual viewport, which shrinks as the keyboard rises.
const read = () => ({ width: document.body.clientWidth, height: document.body.clientHeight });
let size: ReturnType<typeof read> | undefined;

// Reading costs a layout, so it is done once for each size, before those who watch ask for it.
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
