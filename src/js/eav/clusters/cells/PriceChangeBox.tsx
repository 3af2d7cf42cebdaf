import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { type IconName, SvgIcon } from '@/base/icons';
import { BorderRadius, ColorTheme, DEFAULT_SPACING } from '@/theme';

export interface PriceChangeProps {
  /** By how much the price has changed. */
  price: number;
  style?: StyleProp<ViewStyle>;
}

const rise = { label: 'Цена выросла', ground: ColorTheme.Red_50, stroke: ColorTheme.Red_500 };
const fall = { label: 'Цена не выросла', ground: ColorTheme.Green_50, stroke: ColorTheme.Green_500 };

/** The colours are those for a buyer: a higher price is red. */
export function PriceChangeBox({ price, icon, style }: PriceChangeProps & { icon: IconName }) {
  const { label, ground, stroke } = price > 0 ? rise : fall;
  return (
    <View role="img" aria-label={label} style={[styles.box, { backgroundColor: ground }, style]}>
      <SvgIcon name={icon} width={12} height={12} Stroke={stroke} />
    </View>
  );
}

const styles = StyleSheet.create({
  box: { marginLeft: DEFAULT_SPACING, padding: DEFAULT_SPACING, borderRadius: BorderRadius.Default },
});
