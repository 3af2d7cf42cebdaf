import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Skeleton } from '@/components/skeleton';
import { BorderRadius, ColorTheme } from '@/theme';

const Lines = ({ widths, style }: { widths: readonly number[]; style?: StyleProp<ViewStyle> }) => (
  <View style={[styles.lines, style]}>
    {widths.map((width) => (
      <Skeleton key={width} width={width} height={12} />
    ))}
  </View>
);

/** The skeleton of a chat, until its first page has come. */
export const CommunicationChatPageSkeleton = () => (
  <View role="progressbar" aria-label="Загружается" style={styles.page}>
    <View style={styles.header}>
      <Skeleton width={40} height={40} borderRadius={20} />
      <Lines widths={[145, 73]} />
    </View>
    <Skeleton height={70} borderRadius={0} />
    {['first', 'second', 'third'].map((key) => (
      <Lines key={key} widths={[73, 145, 130]} style={[styles.box, styles.left]} />
    ))}
    <Lines widths={[145, 130]} style={[styles.box, styles.right]} />
    <Lines widths={[187, 157]} style={styles.middle} />
    <Lines widths={[131, 157]} style={styles.box} />
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1, rowGap: 8, overflow: 'hidden' },
  header: { height: 64, flexDirection: 'row', alignItems: 'center', columnGap: 12, paddingHorizontal: 16 },
  lines: { rowGap: 8 },
  box: {
    marginHorizontal: 8,
    padding: 12,
    borderRadius: BorderRadius.Large,
    backgroundColor: ColorTheme.GREY_8,
  },
  left: { alignSelf: 'flex-start' },
  right: { alignSelf: 'flex-end' },
  middle: { alignItems: 'center', paddingVertical: 8 },
});
