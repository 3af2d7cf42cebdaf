import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { Text } from '@/base/text';

/** How many letters of a name's end are always shown, since they contain the file's type. */
const END = 10;

/** A name on one line. A long one is shortened in the middle, which a browser cannot do itself. */
export function FileName({ name, style }: { name: string; style?: StyleProp<TextStyle> }) {
  // A normal space at the end of a line would not be drawn.
  const start = name.slice(0, -END).replace(/ $/, '\u00a0');
  return (
    <View style={styles.row}>
      {start ? (
        <Text numberOfLines={1} style={[style, styles.start]}>
          {start}
        </Text>
      ) : null}
      <Text numberOfLines={1} style={[style, styles.end]}>
        {name.slice(-END)}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', maxWidth: '100%' },
  start: { flexShrink: 1 },
  end: { flexShrink: 0 },
});
