import { hide, preventAutoHideAsync } from 'expo-splash-screen';

export function holdSplash() {
  void preventAutoHideAsync();
  // What has just been made is drawn with the next frame.
  return () => void requestAnimationFrame(hide);
}
