import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useKeyboardVisible } from './useKeyboardVisible';

/** What stands at the lower edge keeps this much free of the system's bar; nothing while the keyboard covers the bar. */
export function useBottomInset() {
  const { bottom } = useSafeAreaInsets();
  return useKeyboardVisible() ? 0 : bottom;
}
