import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/base/text';
import { GlobalStyles } from '@/theme';

interface Props {
  title?: string;
  color?: string;
}

const Dot = ({ color }: Pick<Props, 'color'>) =>
  color ? <View style={[styles.dot, { backgroundColor: color, borderColor: color }]} /> : null;

/** A marker among the chosen ones. */
export const CellWithColorInPicker = memo(
  function CellWithColorInPicker({ title, color }: Props) {
    return (
      <View style={styles.chosen}>
        <Dot color={color} />
        <Text numberOfLines={1} style={GlobalStyles.FieldText}>
          {title}
        </Text>
      </View>
    );
  },
  (before, now) => before.title === now.title,
);

/** A marker in the list of all markers. */
export const CellWithColorInModalize = ({ title, color }: Props) => (
  <View style={styles.offered}>
    <Text style={[GlobalStyles.FieldText, GlobalStyles.TextWrapper]}>{title}</Text>
    <Dot color={color} />
  </View>
);

/** Adds a comma only if the next marker has no dot, since a dot separates the two as well. */
export function renderCellWithColorInPicker({ title, color }: Props, index: number, items: readonly Props[]) {
  const next = items[index + 1];
  const shown = next && !next.color ? `${title},` : title;
  return <CellWithColorInPicker key={shown} title={shown} color={color} />;
}

const styles = StyleSheet.create({
  chosen: { flexDirection: 'row', alignItems: 'center', columnGap: 4, marginRight: 8 },
  offered: { flexDirection: 'row', alignItems: 'center', flexGrow: 1, flexShrink: 1, columnGap: 8 },
  dot: { width: 11, height: 11, borderWidth: 1, borderRadius: 6 },
});
