import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useKeyboardVisible } from './useKeyboardVisible';

/** The space for the system's lower bar at the bottom of a screen; 0 while the keyboard covers the bar. */
export function useBottomInset() {
  const { bottom } = useSafeAreaInsets();
  return useKeyboardVisible() ? 0 : bottom;
}
