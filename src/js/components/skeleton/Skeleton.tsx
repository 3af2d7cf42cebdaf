/*
 * Draws a block of a given height with a band of light that runs across it without end. The block
 * clips the moving layer, which is left out when reduced motion is on. `inverted` swaps the
 * colours of both the block and the band, so that the band still stands out.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { type DimensionValue, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { KeyframesView, type Movement, useReducedMotion } from '@/platform/motion';
import { BorderRadius, ColorTheme } from '@/theme';

interface Props {
  width?: DimensionValue;
  height: number;
  borderRadius?: number;
  /** White, for a grey background. */
  inverted?: boolean;
  /**
   * Applied last, so it can override the size and the corners.
   */
  style?: StyleProp<ViewStyle>;
}

/**
 * The layer is as wide as the block, so it starts wholly to the left and ends wholly to the right.
 * Both places are clipped, which hides the jump back to the start.
 */
const passing: Movement = {
  keyframes: {
    '0%': { transform: [{ translateX: '-100%' }] },
    '100%': { transform: [{ translateX: '100%' }] },
  },
  duration: 1200,
  curve: 'linear',
  endless: true,
};
const sheen = ['rgba(255, 255, 255, 0)', ColorTheme.WHITE_0_64, 'rgba(255, 255, 255, 0)'] as const;
const greySheen = ['rgba(220, 220, 220, 0)', ColorTheme.LIGHT_GREY, 'rgba(220, 220, 220, 0)'] as const;

/** One grey shape in the place of what is still loading. */
export function Skeleton(props: Props) {
  const { width = '100%', height, borderRadius = BorderRadius.Default, inverted, style } = props;
  const still = useReducedMotion();
  return (
    <View
      aria-hidden
      style={[styles.shape, inverted && styles.inverted, { width, height, borderRadius }, style]}
    >
      {!still && (
        <KeyframesView movement={passing} style={StyleSheet.absoluteFill}>
          <LinearGradient
            colors={inverted ? greySheen : sheen}
            start={{ x: 0, y: 0 }}
            end={{ x: 1, y: 0 }}
            style={styles.sheen}
          />
        </KeyframesView>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  shape: { overflow: 'hidden', backgroundColor: ColorTheme.LIGHT_GREY },
  inverted: { backgroundColor: ColorTheme.WHITE },
  sheen: { flex: 1 },
});
