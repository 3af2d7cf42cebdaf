import { StyleSheet, View } from 'react-native';
import { AppearancePressable } from '@/base/appearance';
import { Text } from '@/base/text';
import type { ObjectRealtyModel } from '@/configs/object-realty';
import { ObjectRealtyChangedPrice } from '@/configs/object-realty/cells';
import { CardDetailPhotoCarousel } from '@/eav/cards/photos';
import { BorderRadius, Color, ColorTheme, DEFAULT_SPACING, Typography } from '@/theme';
import { block } from './block';
import { useCommissionModalize, usePriceHistoryModalize } from './priceSheets';

/** An object's photos, description and price. The price opens its history, and a button the commission. */
export function PhotosAndPrice({ model }: { model: ObjectRealtyModel }) {
  const { toCommissionModalize } = useCommissionModalize(model);
  const { toPriceHistoryModalize } = usePriceHistoryModalize(model);
  return (
    <View style={styles.block}>
      <CardDetailPhotoCarousel fields={model.imageFields} />
      <View style={styles.texts}>
        {!!model.short_info_param_text && <Text style={styles.summary}>{model.short_info_param_text}</Text>}
        <View style={styles.row}>
          <AppearancePressable
            stateAppearancesType="default"
            pressable={model.priceChanges.length > 0}
            pressableContainerStyle={styles.priceCell}
            Text={{ title: model.mainPrice, style: styles.price }}
            onPress={toPriceHistoryModalize}
          >
            <ObjectRealtyChangedPrice model={model} />
          </AppearancePressable>
          <AppearancePressable
            aria-label="Комиссия"
            stateAppearancesType="secondary-button-accent"
            Icon={{ name: 'Percent', props: { width: 20, height: 20 } }}
            pressableContainerStyle={styles.commissionPlace}
            style={styles.commission}
            onPress={toCommissionModalize}
          />
        </View>
        <Text style={styles.unitPrice}>{model.additionalPrice}</Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  block: {
    ...block,
    marginTop: DEFAULT_SPACING * 2,
    padding: 0,
    paddingTop: DEFAULT_SPACING * 2,
    borderRadius: BorderRadius.Large,
  },
  texts: { rowGap: DEFAULT_SPACING, padding: DEFAULT_SPACING * 4, paddingTop: DEFAULT_SPACING * 2 },
  summary: { ...Typography.title.m, color: ColorTheme.BLACK },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', columnGap: 8 },
  priceCell: { flexShrink: 1 },
  price: { ...Typography.title.xxl, color: ColorTheme.BLACK },
  // The button is higher than the price: this keeps the lines around it in place.
  commissionPlace: { marginVertical: -6 },
  commission: { width: 44, height: 44, borderRadius: 22, justifyContent: 'center' },
  unitPrice: { ...Typography.paragraph.s, color: Color.text.secondary },
});
