import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Circle } from 'react-native-svg';
import { ColorTheme } from '@/theme';

interface Props {
  /** From 0 to 1. */
  progress: number;
  size?: number;
  strokeWidth?: number;
  /** Shown in the middle. */
  children?: ReactNode;
}

/** A ring that shows the progress of a task. */
export function CircularProgress({ progress, size = 24, strokeWidth = 4, children }: Props) {
  const radius = (size - strokeWidth) / 2;
  const length = 2 * Math.PI * radius;
  const ring = { cx: size / 2, cy: size / 2, r: radius, strokeWidth, fill: 'none' };
  return (
    <View
      role="progressbar"
      aria-valuenow={Math.round(progress * 100)}
      aria-valuemin={0}
      aria-valuemax={100}
      style={styles.box}
    >
      <Svg width={size} height={size} style={styles.turned}>
        <Circle {...ring} stroke={ColorTheme.EXTRA_LIGHT_GREY} />
        <Circle
          {...ring}
          stroke={ColorTheme.ICON_ACCENT}
          strokeDasharray={length}
          strokeDashoffset={length * (1 - progress)}
        />
      </Svg>
      <View style={[StyleSheet.absoluteFill, styles.middle]}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center' },
  // The ring starts at the top.
  turned: { transform: [{ rotate: '-90deg' }] },
  middle: { alignItems: 'center', justifyContent: 'center' },
});
