import { useEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { ColorTheme } from '@/theme';

/** A screen that opens faster than this shows no spinner. */
const PATIENCE = 600;

/** Blocks all presses while something opens. */
export function Opening() {
  const [isSlow, setSlow] = useState(false);
  useEffect(() => {
    const timer = setTimeout(setSlow, PATIENCE, true);
    return () => clearTimeout(timer);
  }, []);
  return (
    <View testID="navigating" style={styles.cover}>
      {isSlow && <ActivityIndicator size={24} color={ColorTheme.BLUE_600P} aria-label="Загружается" />}
    </View>
  );
}

const styles = StyleSheet.create({
  cover: {
    position: 'absolute',
    inset: 0,
    alignItems: 'center',
    justifyContent: 'center',
    // Else a quick second press would select text beneath.
    userSelect: 'none',
  },
});
