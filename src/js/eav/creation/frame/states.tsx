import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Text } from '@/base/text';
import { Skeleton } from '@/components/skeleton';
import { ColorTheme, FontSizeStyles, FontStylesInter } from '@/theme';

interface Props {
  style?: StyleProp<ViewStyle>;
}

export function EavStepCreationPlaceholder({ style }: Props) {
  return (
    <View role="progressbar" aria-label="Загрузка" style={[styles.page, style]}>
      <View style={styles.bars}>
        <Skeleton height={50} />
        <Skeleton height={50} />
        <Skeleton height={50} />
      </View>
    </View>
  );
}

export function ErrorComponent({ error, style }: Props & { error: string }) {
  return (
    <View style={[styles.middle, style]}>
      <Text style={styles.error}>{error}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: ColorTheme.WHITE },
  bars: { height: 300, marginTop: 8, marginHorizontal: 8, rowGap: 4 },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 16 },
  error: {
    ...FontStylesInter.SemiBold,
    ...FontSizeStyles['15_20'],
    color: ColorTheme.BLACK,
    textAlign: 'center',
  },
});
