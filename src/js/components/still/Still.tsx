import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

/** Fills its place and, while `when` holds, lets no finger and no key reach what it shows. */
export const Still = ({ when, children }: { when: boolean; children: ReactNode }) => (
  <View style={[styles.whole, when && styles.still]} {...{ inert: when }}>
    {children}
  </View>
);

const styles = StyleSheet.create({ whole: { flex: 1 }, still: { pointerEvents: 'none' } });
