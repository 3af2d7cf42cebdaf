import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/base/text';
import { ColorTheme, FontSizeStyles, FontStylesInter } from '@/theme';
import { currentColor, timelineColors } from './timelineColors';

export interface TimelineItem {
  title: string;
  color: string;
  description?: string;
}

/** The statuses in a column, with a line that leads to the current one. */
export function TimeLineStatus({
  data,
  activeIndex,
}: {
  data: readonly TimelineItem[];
  activeIndex: number;
}) {
  const color = currentColor(data[activeIndex]?.color);
  const segments = timelineColors(data.length, activeIndex, color);
  return data.map(({ title, description }, row) => {
    const isCurrent = row === activeIndex;
    const isLast = row === data.length - 1;
    return (
      <View key={`${row}${title}`} aria-current={isCurrent ? 'step' : undefined}>
        {isLast ? <View style={styles.divider} /> : null}
        <View style={styles.row}>
          <View style={styles.column}>
            {row === 0 ? <View style={styles.gap} /> : null}
            {isLast ? null : (
              <LinearGradient
                colors={segments[row]!}
                style={[styles.line, row === 0 ? styles.top : isCurrent && styles.short]}
              />
            )}
            {isCurrent && !isLast && row > 0 ? <View style={[styles.line, styles.pale]} /> : null}
            {isCurrent ? <View style={[styles.dot, { backgroundColor: color }]} /> : null}
          </View>
          <View style={styles.texts}>
            <Text style={[styles.title, isCurrent && { color }]}>{title}</Text>
            {description ? <Text style={styles.description}>{description}</Text> : null}
          </View>
        </View>
      </View>
    );
  });
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', columnGap: 12 },
  column: { width: 16, alignItems: 'center' },
  gap: { height: 16 },
  line: { width: 4, flexGrow: 1 },
  top: { borderTopLeftRadius: 2, borderTopRightRadius: 2 },
  short: { height: 16, flexGrow: 0 },
  pale: { backgroundColor: ColorTheme.BLACK_0_04 },
  dot: { position: 'absolute', top: 2, width: 16, height: 16, borderRadius: 8 },
  divider: { width: '90%', height: 1, marginBottom: 12, backgroundColor: ColorTheme.BLACK_0_8 },
  texts: { flex: 1, paddingBottom: 16 },
  title: { ...FontStylesInter.Medium, ...FontSizeStyles['14_20'], color: ColorTheme.BLACK },
  description: { ...FontStylesInter.Regular, ...FontSizeStyles['13_20'], color: ColorTheme.DARK_GREY },
});
