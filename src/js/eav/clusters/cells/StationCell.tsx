import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { SvgIcon } from '@/base/icons';
import { Text } from '@/base/text';
import type { Station } from '@/eav/model';
import { Color, ColorTheme, FontSizeStyles, FontStylesInter } from '@/theme';

interface Props {
  station: Station;
  /** The style of both texts. */
  style?: StyleProp<TextStyle>;
}

/** A metro station in the colour of its line, and how long it takes to get there. */
export const StationCell = ({ station: { station, min_to, is_foot }, style }: Props) => (
  <View style={styles.row}>
    <Text numberOfLines={1} style={[styles.text, styles.title, style]}>{`${station.title} `}</Text>
    <SvgIcon name="Metro" width={19} height={19} Stroke={station.line?.color} />
    <Text style={[styles.text, styles.minutes, style]}>{` ${min_to} мин. `}</Text>
    <SvgIcon name={is_foot ? 'Walk' : 'Bus'} width={16} height={16} Stroke={Color.text.secondary} />
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  text: { ...FontStylesInter.Medium, ...FontSizeStyles['13_20'] },
  // A browser drops the space that ends a text of one line.
  title: { flexShrink: 1, marginRight: 2, color: ColorTheme.BLACK },
  minutes: { flexShrink: 0, color: Color.text.secondary },
});
