import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Skeleton } from '@/components/skeleton';
import { ColorTheme } from '@/theme';
import { Placeholder } from '../widget';

export const PIE_CHART_WIDTH_HEIGHT = 232;
export const PIE_CHART_LINE_WIDTH = 40;
const HOLE = PIE_CHART_WIDTH_HEIGHT - 2 * PIE_CHART_LINE_WIDTH;

/** A ring with random slices, and the rows below it. */
export function PieChartModalizeSkeleton() {
  const [cuts] = useState(() => [1, -1].map((way) => way * Math.floor(Math.random() * 180)));
  return (
    <Placeholder style={styles.page}>
      <View style={styles.ring}>
        <Skeleton
          width={PIE_CHART_WIDTH_HEIGHT}
          height={PIE_CHART_WIDTH_HEIGHT}
          borderRadius={PIE_CHART_WIDTH_HEIGHT / 2}
        />
        {cuts.map((degrees, index) => (
          <View key={index} style={[styles.cut, { transform: [{ rotate: `${degrees}deg` }] }]} />
        ))}
        <View style={styles.hole}>
          <Skeleton width={80} height={16} borderRadius={8} />
          <Skeleton width={32} height={12} borderRadius={8} />
        </View>
      </View>
      {[0, 1, 2, 3].map((key) => (
        <Skeleton key={key} height={24} borderRadius={12} />
      ))}
    </Placeholder>
  );
}

const centred = { alignItems: 'center', justifyContent: 'center' } as const;
const white = { position: 'absolute', backgroundColor: ColorTheme.WHITE } as const;

const styles = StyleSheet.create({
  page: { marginHorizontal: 16, rowGap: 8 },
  ring: { ...centred, marginVertical: 24 },
  cut: { ...white, width: 4, height: PIE_CHART_WIDTH_HEIGHT },
  hole: { ...white, ...centred, width: HOLE, height: HOLE, borderRadius: HOLE / 2, rowGap: 6 },
});
