import { Dimensions, Keyboard, type KeyboardMetrics, Platform } from 'react-native';

/**
 * Android's height leaves out the system's bar, over which the window reaches; only the keyboard's upper edge is exact
 * (ReactRootView.java, checkForKeyboardEvents). It is counted from the top of the screen, and says nothing in the lower
 * half of a split one. iOS gives a wrong edge where movements are reduced, but the full height.
 */
const coveredBy = ({ height, screenY }: KeyboardMetrics) =>
  Platform.OS === 'android' ? Math.max(Dimensions.get('window').height - screenY, height) : height;

// Only iOS tells beforehand. An undocked keyboard, which covers nothing, is told as hidden there, not as changed.
const eventsOf = (system: string) =>
  system === 'ios'
    ? (['keyboardWillShow', 'keyboardWillHide'] as const)
    : (['keyboardDidShow', 'keyboardDidHide'] as const);

export function watchKeyboardHeight(listener: (height: number) => void): () => void {
  const held = Keyboard.metrics();
  listener(held ? coveredBy(held) : 0);
  const [shown, gone] = eventsOf(Platform.OS);
  const subscriptions = [
    Keyboard.addListener(shown, ({ endCoordinates }) => listener(coveredBy(endCoordinates))),
    Keyboard.addListener(gone, () => listener(0)),
  ];
  return () => {
    for (const subscription of subscriptions) subscription.remove();
  };
}
