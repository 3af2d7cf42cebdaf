import { Dimensions, Keyboard, type KeyboardMetrics, Platform } from 'react-native';

/**
 * Android's height leaves out the system's bar, which the window covers, too. So the keyboard's upper edge
 * counts (ReactRootView.java, checkForKeyboardEvents), but not in the lower half of a split screen, since it
 * is measured from the top of the screen. With reduced motion iOS gives a wrong edge, but the full height.
 */
const coveredBy = ({ height, screenY }: KeyboardMetrics) =>
  Platform.OS === 'android' ? Math.max(Dimensions.get('window').height - screenY, height) : height;

// Only iOS reports changes beforehand. There an undocked keyboard, which covers nothing, counts as hidden.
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
