import { StyleSheet, View } from 'react-native';
import { EllipseTextField } from '@/components/ellipseTextField';
import type { ApartmentsInfo } from '@/configs/new-buildings';
import { DEFAULT_SPACING } from '@/theme';
import { rowPrice } from './prices';

/** The number of flats of each size in a building, and their lowest price. */
export const FlatRows = ({ rows }: { rows: readonly ApartmentsInfo[] }) => (
  <View style={styles.rows}>
    {rows.map((row) => (
      <EllipseTextField key={row.rooms} title={`${row.rooms} (${row.count})`} value={rowPrice(row)} />
    ))}
  </View>
);

const styles = StyleSheet.create({ rows: { marginTop: DEFAULT_SPACING * 2, rowGap: DEFAULT_SPACING } });
