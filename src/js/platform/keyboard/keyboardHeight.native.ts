import { Keyboard } from 'react-native';

export function watchKeyboardHeight(listener: (height: number) => void): () => void {
  listener(Keyboard.metrics()?.height ?? 0);
  const subscriptions = [
    Keyboard.addListener('keyboardDidShow', (event) => listener(event.endCoordinates.height)),
    Keyboard.addListener('keyboardDidChangeFrame', (event) => listener(event.endCoordinates.height)),
    Keyboard.addListener('keyboardDidHide', () => listener(0)),
  ];
  return () => {
    for (const subscription of subscriptions) subscription.remove();
  };
}
