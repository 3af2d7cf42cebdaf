import { useEffect } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { KeyframesView } from '@/platform/motion';
import { navigationTree } from '@/platform/navigation';
import { type ScreenProps, useHardwareBack } from '@/services/navigation';
import { BorderRadius, ColorTheme } from '@/theme';

export const container_color = ColorTheme.BLACK_0_48;

/** Covers the screen while the user waits for a request. Only its opener removes it. */
export default function DefaultLoaderModalize({ componentId }: ScreenProps) {
  useEffect(() => {
    navigationTree.mergeOptions(componentId, { statusBar: { backgroundColor: container_color } });
  }, [componentId]);
  useHardwareBack(() => {});

  return (
    <KeyframesView role="progressbar" aria-label="Загрузка" movement={arrival} style={styles.cover}>
      <View style={styles.box}>
        <ActivityIndicator color={ColorTheme.WHITE} />
      </View>
    </KeyframesView>
  );
}

const arrival = { keyframes: { '0%': { opacity: 0 }, '100%': { opacity: 1 } }, duration: 200 } as const;

const styles = StyleSheet.create({
  cover: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: container_color },
  box: {
    width: 80,
    height: 80,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: BorderRadius.Medium,
    backgroundColor: ColorTheme.BLACK,
  },
});
