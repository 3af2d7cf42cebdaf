import { Platform, type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { Text } from '@/base/text';
import { ColorTheme, Typography } from '@/theme';

interface Props {
  title: string;
  value: string;
  /** Repeated between the title and the value. */
  separator?: string;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  valueStyle?: StyleProp<TextStyle>;
}

/**
 * Android breaks a line only between words, and the leader is one endless word that would take the title's last one along.
 * So the title becomes a part of it.
 */
const asOneWord = (title: string) =>
  Platform.OS === 'android' ? title.replaceAll(' ', '\u00a0').replaceAll('-', '-\u2060') : title;

/** The room that a title keeps beside a value, if it is that long. */
const TITLE_ROOM = 96;
const LETTER = 8;

/** A title and its value on one line, joined by a leader. A value that would leave no title gets a line of its own. */
export function EllipseTextField({ title, value, separator = '.', style, textStyle, valueStyle }: Props) {
  return (
    <View style={[styles.row, style]}>
      <Text
        numberOfLines={1}
        ellipsizeMode="clip"
        style={[
          styles.title,
          { flexBasis: Math.min(title.length * LETTER, TITLE_ROOM) },
          textStyle ?? styles.text,
        ]}
      >
        {asOneWord(title)}
        <Text aria-hidden>{separator.repeat(1000)}</Text>
      </Text>
      <Text numberOfLines={2} style={[styles.value, valueStyle ?? styles.text]}>
        {value}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', width: '100%' },
  // Takes what the value leaves: shrunk together, the value would lose a part of a pixel and end in "…".
  title: { color: ColorTheme.DARK_GREY, flexGrow: 1, flexShrink: 1, minWidth: 20 },
  value: { color: ColorTheme.BLACK, flexShrink: 1, marginLeft: 'auto', textAlign: 'right' },
  text: Typography.paragraph.s,
});
