import { StyleSheet, View } from 'react-native';
import { ColorTheme } from '@/theme';

const MOST_DOTS = 5;

/** The pages that have a dot: of many, those around the current one. */
function dottedPages(page: number, count: number) {
  const length = Math.min(count, MOST_DOTS);
  const first = Math.min(Math.max(page - Math.floor(length / 2), 0), count - length);
  return Array.from({ length }, (_, index) => first + index);
}

/** Shows which of several photos is visible. */
export const PageDots = ({ page, count }: { page: number; count: number }) => (
  <View role="img" aria-label={`Фото ${page + 1} из ${count}`} style={styles.pill}>
    {dottedPages(page, count).map((one) => (
      <View key={one} style={[styles.dot, one === page && styles.current]} />
    ))}
  </View>
);

const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    columnGap: 4,
    padding: 4,
    borderRadius: 7,
    backgroundColor: ColorTheme.BLACK_0_28,
  },
  dot: { width: 6, height: 6, borderRadius: 3, backgroundColor: ColorTheme.WHITE_0_48 },
  current: { backgroundColor: ColorTheme.WHITE },
});
