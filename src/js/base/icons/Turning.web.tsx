import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';

/** Turns what it holds, one second a round. The browser turns it by itself, so it does not stutter while the app works. */
export function Turning({
  children,
  size,
}: {
  children: ReactNode;
  size: { width: number; height: number };
}) {
  return <View style={[size, styles.turning]}>{children}</View>;
}

const styles = StyleSheet.create({
  turning: {
    animationKeyframes: { '0%': { transform: 'rotate(0deg)' }, '100%': { transform: 'rotate(360deg)' } },
    animationDuration: '1s',
    animationTimingFunction: 'linear',
    animationIterationCount: 'infinite',
  } as ViewStyle,
});
