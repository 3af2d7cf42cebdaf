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
 * Android breaks lines only between words, and the line of dots is one long word: the title's last word would
 * move to the next line with it. So the title is made part of that word.
 */
const asOneWord = (title: string) =>
  Platform.OS === 'android' ? title.replaceAll(' ', '\u00a0').replaceAll('-', '-\u2060') : title;

/** The width that a long title keeps beside a value. */
const TITLE_ROOM = 96;
const LETTER = 8;

/** A title and its value on one line, with dots between them. A long value gets a line of its own. */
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
  // Takes the space left by the value: if both shrank, the value would lose part of a pixel and end in "…".
  title: { color: ColorTheme.DARK_GREY, flexGrow: 1, flexShrink: 1, minWidth: 20 },
  value: { color: ColorTheme.BLACK, flexShrink: 1, marginLeft: 'auto', textAlign: 'right' },
  text: Typography.paragraph.s,
});
