import { memo } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { type IconName, SvgIcon } from '@/base/icons';
import { type EavModel, formatEavField } from '@/eav/model';
import { BorderRadius, ColorTheme, DEFAULT_SPACING } from '@/theme';

interface Props {
  /** By how much the price has changed. */
  price: number;
  style?: StyleProp<ViewStyle>;
}

const rise = { label: 'Цена выросла', ground: ColorTheme.Red_50, stroke: ColorTheme.Red_500 };
const fall = { label: 'Цена не выросла', ground: ColorTheme.Green_50, stroke: ColorTheme.Green_500 };

/** The colours are a buyer's: a rise is red. */
export function PriceChangeBox({ price, icon, style }: Props & { icon: IconName }) {
  const { label, ground, stroke } = price > 0 ? rise : fall;
  return (
    <View role="img" aria-label={label} style={[styles.box, { backgroundColor: ground }, style]}>
      <SvgIcon name={icon} width={12} height={12} Stroke={stroke} />
    </View>
  );
}

export const ObjectRealtyPriceIcon = memo(function ObjectRealtyPriceIcon({ price, style }: Props) {
  return <PriceChangeBox price={price} icon="ArrowUp" style={[price > 0 ? null : styles.down, style]} />;
});

/** The arrow after an object's price; nothing where no change is known. */
export function ObjectRealtyChangedPrice({ model }: { model: EavModel }) {
  const change = formatEavField({ inputData: { field: model.getField('percent_changed_price') } });
  return change ? <ObjectRealtyPriceIcon price={Number.parseFloat(change)} /> : null;
}

const styles = StyleSheet.create({
  box: { marginLeft: DEFAULT_SPACING, padding: DEFAULT_SPACING, borderRadius: BorderRadius.Default },
  down: { transform: [{ rotate: '180deg' }] },
});
