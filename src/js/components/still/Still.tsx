import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

/** Fills its parent and, while `when` is true, blocks touch and keyboard input to its children. */
export const Still = ({ when, children }: { when: boolean; children: ReactNode }) => (
  <View style={[styles.whole, when && styles.still]} {...{ inert: when }}>
    {children}
  </View>
);

const styles = StyleSheet.create({ whole: { flex: 1 }, still: { pointerEvents: 'none' } });
