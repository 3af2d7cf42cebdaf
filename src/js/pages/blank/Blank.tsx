import { Button, StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { Text } from '@/base/text';
import type { ScreenOptions } from '@/services/navigation';
import { ColorTheme } from '@/theme';
import { useToggle } from '@/utils/useToggle';

export const options: ScreenOptions = { bottomTabsVisible: true };

/** An empty page for developers. It shows whether a screen redraws at all. */
export default function Blank() {
  const { state, toggle } = useToggle({ initial: true });
  return (
    <SafeAreaView edges={['top']} style={styles.page}>
      <Button title="refresh" onPress={toggle} />
      {state && <Text>1231232</Text>}
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: ColorTheme.WHITE } });
