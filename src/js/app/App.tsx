import { useEffect } from 'react';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { navigationEvents } from '@/platform/navigation';
import { NavigationHost } from '@/platform/navigation/NavigationHost';
import { wrapScreen } from './provider';

export function App() {
  // After the first render: the host must be there before the first root is set.
  useEffect(() => navigationEvents.launched.emit(), []);
  return (
    <SafeAreaProvider initialMetrics={initialWindowMetrics}>
      <NavigationHost wrap={wrapScreen} />
    </SafeAreaProvider>
  );
}
