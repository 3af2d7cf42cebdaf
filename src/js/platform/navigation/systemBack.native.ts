import { BackHandler } from 'react-native';

export function listenToSystemBack(handleBack: () => boolean): () => void {
  const subscription = BackHandler.addEventListener('hardwareBackPress', handleBack);
  return () => subscription.remove();
}
