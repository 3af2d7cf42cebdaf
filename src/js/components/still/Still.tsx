import { type ReactNode, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { comeBack } from '@/platform/keyboard';

/** Fills its parent and, while `when` is true, blocks touch and keyboard input to its children. */
export function Still({ when, children }: { when: boolean; children: ReactNode }) {
  // A browser takes the focus from a blocked input. The user gets it back, for example after a failed save.
  useEffect(() => (when ? comeBack : undefined), [when]);
  return (
    <View style={[styles.whole, when && styles.still]} {...{ inert: when }}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ whole: { flex: 1 }, still: { pointerEvents: 'none' } });
