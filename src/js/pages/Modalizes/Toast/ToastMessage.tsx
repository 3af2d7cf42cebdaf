import { Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Text } from '@/base/text';
import { type Keyframe, KeyframesView, type Movement, useReducedMotion } from '@/platform/motion';
import { NavigationService, type ScreenOptions, type ScreenProps } from '@/services/navigation';
import type { ToastInputs, ToastType } from '@/services/toasts';
import { BorderRadius, ColorTheme, Typography } from '@/theme';

export const options: ScreenOptions = {
  backgroundColor: 'transparent',
  interceptTouchOutside: false,
  besideScreen: true,
  // The toast may explain why the app has returned to its start screen.
  outlivesRoot: true,
};
/** A toast that fails to draw must not show an error screen over the app. */
export const bare = true;

const barColors: Record<ToastType, string> = {
  error: ColorTheme.Red_600P,
  success: ColorTheme.Green_600,
  warning: ColorTheme.YELLOW_600P,
  info: ColorTheme.PURPLE_600P,
};

export default function ToastMessage({
  text = '...',
  type,
  onPress,
  componentId,
}: ToastInputs & ScreenProps) {
  const reduced = useReducedMotion();
  const { top } = useSafeAreaInsets();
  return (
    <KeyframesView
      role="alert"
      style={[styles.place, { paddingTop: top + 8 }]}
      movement={reduced ? fades : slides}
    >
      <Pressable
        style={styles.card}
        onPress={() => {
          // Only this toast: a failure may be waiting until it has been read.
          void NavigationService.dismissOverlay(componentId);
          onPress?.();
        }}
      >
        <View style={[styles.bar, { backgroundColor: barColors[type] ?? barColors.error }]} />
        <Text numberOfLines={4} style={styles.text}>
          {text}
        </Text>
      </Pressable>
    </KeyframesView>
  );
}

/** The card appears and disappears within the time that the service shows it. */
const life = (away: Keyframe, here: Keyframe): Movement => ({
  keyframes: { '0%': away, '8%': here, '93%': here, '100%': away },
  duration: 3000,
});
const slides = life({ transform: [{ translateY: '-100%' }] }, { transform: [{ translateY: '0%' }] });
const fades = life({ opacity: 0 }, { opacity: 1 });

const styles = StyleSheet.create({
  place: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    // Space for the shadow, which moves with the card.
    paddingBottom: 24,
    paddingHorizontal: 8,
    pointerEvents: 'box-none',
  },
  card: {
    flexDirection: 'row',
    columnGap: 12,
    padding: 12,
    borderRadius: BorderRadius.Default,
    backgroundColor: ColorTheme.WHITE,
    boxShadow: `0 4px 16px ${ColorTheme.BLACK_0_28}`,
  },
  bar: { width: 4, borderRadius: 2 },
  // Without `minWidth` a long word would stick out of the card in a browser.
  text: { minWidth: 0, ...Typography.label.xl, flex: 1, color: ColorTheme.BLACK },
});
