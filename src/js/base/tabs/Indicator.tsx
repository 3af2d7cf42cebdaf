import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { ColorTheme, DEFAULT_SPACING } from '@/theme';

interface Props {
  translateX: SharedValue<number>;
  tabWidth: SharedValue<number>;
  style?: StyleProp<ViewStyle>;
  paddingHorizontal?: number;
  color?: string;
}

/** The line under the chosen tab. It moves without redrawing the strip, and hides until it has a place. */
export function Indicator({ translateX, tabWidth, style, paddingHorizontal = 0, color }: Props) {
  const place = useAnimatedStyle(() => ({
    left: translateX.value - paddingHorizontal,
    width: tabWidth.value,
    opacity: translateX.value === 0 ? 0 : 1,
  }));
  return (
    <View style={styles.box}>
      <Animated.View
        style={[styles.line, { backgroundColor: color ?? ColorTheme.BLUE_100P }, place, style]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  box: { height: 28 },
  line: {
    position: 'absolute',
    top: 25,
    height: 3,
    borderTopLeftRadius: 2,
    borderTopRightRadius: 2,
    paddingRight: DEFAULT_SPACING * 4,
  },
});
