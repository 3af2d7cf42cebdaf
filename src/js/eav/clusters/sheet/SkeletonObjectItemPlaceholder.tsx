import { StyleSheet, View } from 'react-native';
import { Skeleton } from '@/components/skeleton';
import { useWindowSize } from '@/platform/window';
import { DEFAULT_SPACING } from '@/theme';

/** The skeleton of an object's card: photo, price and status, address. */
export function SkeletonObjectItemPlaceholder() {
  const width = useWindowSize().width - DEFAULT_SPACING * 8;
  return (
    <View testID="object_skeleton">
      <Skeleton height={width / 2} borderRadius={8} />
      <View style={styles.row}>
        <Skeleton width={100} height={20} borderRadius={30} />
        <Skeleton width={100} height={10} borderRadius={16} />
      </View>
      <Skeleton width="15%" height={10} borderRadius={15} />
      <Skeleton height={10} borderRadius={18} style={styles.firstLine} />
      <Skeleton height={10} borderRadius={18} style={styles.secondLine} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', marginVertical: 8 },
  firstLine: { marginTop: 10 },
  secondLine: { marginTop: 5 },
});
