import { StyleSheet, View } from 'react-native';
import { Text } from '@/base/text';
import { ColorTheme, FontSizeStyles, FontStylesInter, Typography } from '@/theme';
import { CHART_HEIGHT, type Place } from './lineLayout';

const TOP = 9;
const BOX_HEIGHT = 38;
/** The room for the text box, which is centred in it: wider than any text. */
const BOX_ROOM = 160;
/** Further left the box would leave the screen. */
const LEFTMOST = 28;

const at = (x: number, y = 0) => ({ transform: [{ translateX: x }, { translateY: y }] });

/** The date and value of a point, shown above the finger, and a mark on the point. */
export function DefaultChartTooltip({ datum, x, y, center }: Place & { center: { x: number } }) {
  return (
    <>
      <View style={[styles.line, at(center.x)]} />
      <View style={[styles.pointer, { transform: [{ translateX: center.x }, { rotate: '45deg' }] }]} />
      <View style={[styles.room, at(Math.max(LEFTMOST, center.x))]}>
        <View testID="chart_tooltip" style={styles.box}>
          <Text style={styles.date}>{datum.x_tooltip_label}</Text>
          <Text style={styles.value}>{datum.y_tooltip_label}</Text>
        </View>
      </View>
      <View style={[styles.mark, at(x, y)]} />
    </>
  );
}

const centred = (width: number) => ({ position: 'absolute', left: -width / 2, width }) as const;

const styles = StyleSheet.create({
  line: { ...centred(2), top: TOP, height: CHART_HEIGHT - TOP, backgroundColor: ColorTheme.GREY },
  pointer: {
    ...centred(9),
    top: TOP + BOX_HEIGHT - 5,
    height: 9,
    borderRadius: 2,
    backgroundColor: ColorTheme.BLACK,
  },
  room: { ...centred(BOX_ROOM), top: TOP, alignItems: 'center' },
  box: {
    alignItems: 'center',
    paddingVertical: 4,
    paddingHorizontal: 8,
    borderRadius: 8,
    backgroundColor: ColorTheme.BLACK,
  },
  date: { ...FontStylesInter.SemiBold, ...FontSizeStyles['9_14'], color: ColorTheme.WHITE_0_64 },
  value: { ...Typography.button.s, color: ColorTheme.WHITE },
  mark: {
    ...centred(10),
    top: -5,
    height: 10,
    borderRadius: 5,
    borderWidth: 2,
    borderColor: ColorTheme.WHITE,
    backgroundColor: ColorTheme.BLUE_300,
  },
});
