import { StyleSheet } from 'react-native';
import { BorderRadius, ColorTheme } from '@/theme';

export const width = 42;
export const circleWidth = 18;

const BORDER = 1;
const INSET = 2;

/** How far the knob travels inside the track. */
export const travel = width - circleWidth - 2 * (BORDER + INSET);

const circle = { width: circleWidth, height: circleWidth, borderRadius: circleWidth / 2 } as const;

export const styles = StyleSheet.create({
  /** Only the switch itself can be pressed, not the whole width of its parent. */
  pressable: { width },
  track: {
    width,
    height: 24,
    borderWidth: BORDER,
    borderColor: ColorTheme.DARK_GREY,
    borderRadius: BorderRadius.Medium,
    paddingTop: INSET,
    paddingHorizontal: INSET,
    backgroundColor: ColorTheme.WHITE,
    alignItems: 'flex-end',
  },
  fill: {
    position: 'absolute',
    inset: -BORDER,
    borderRadius: BorderRadius.Medium,
    backgroundColor: ColorTheme.BLUE_600P,
  },
  fillDisabled: { backgroundColor: ColorTheme.BLUE_50 },
  knob: { ...circle, backgroundColor: ColorTheme.WHITE },
  knobOff: { ...circle, position: 'absolute', backgroundColor: ColorTheme.DARK_GREY },
  spinner: { position: 'absolute', top: 2, left: 2 },
  /** Extends the area for touches beyond the switch. A browser's pressable cannot do that itself. */
  touchArea: { position: 'absolute', inset: -10 },
});
