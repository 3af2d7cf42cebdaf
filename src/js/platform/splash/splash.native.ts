import { hide, preventAutoHideAsync } from 'expo-splash-screen';

export function holdSplash() {
  void preventAutoHideAsync();
  // The new screen is drawn with the next frame.
  return () => void requestAnimationFrame(hide);
}
