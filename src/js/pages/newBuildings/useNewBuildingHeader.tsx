import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/base/text';
import type { NewBuildingsModel } from '@/configs/new-buildings';
import { CardDetailPhotoCarousel } from '@/eav/cards/photos';
import { type EAVFieldsWithValues, formatEavField } from '@/eav/model';
import { BorderRadius, Color, ColorTheme, DEFAULT_SPACING, Typography } from '@/theme';
import { FlatRows } from './FlatRows';
import { priceFrom, unitPriceFrom } from './prices';

const textOf = (field: EAVFieldsWithValues | undefined) => formatEavField({ inputData: { field } });

function Header({ model }: { model: NewBuildingsModel }) {
  const { ImagesField, minPrice, minUnitPrice } = model;
  return (
    <>
      <CardDetailPhotoCarousel fields={ImagesField ? [ImagesField] : []} style={styles.photos} />
      <View style={styles.box}>
        <Text style={styles.developer}>{textOf(model.RealDevField)}</Text>
        <Text style={styles.large}>{model.title}</Text>
        <Text style={styles.text}>{model.short_info_param_text}</Text>
        {!!minPrice && <Text style={[styles.large, styles.apart]}>{priceFrom(minPrice)}</Text>}
        {!!minUnitPrice && <Text style={styles.text}>{unitPriceFrom(minUnitPrice)}</Text>}
        <Text style={[styles.text, styles.apart]}>{textOf(model.AddressField)}</Text>
        <FlatRows rows={model.apartmentsInfo} />
      </View>
    </>
  );
}

/** The content above the fields of a new building's card: photos, prices and flats. */
export const useNewBuildingHeader = ({ model }: { model: NewBuildingsModel | undefined }) =>
  useMemo(() => model && <Header model={model} />, [model]);

const styles = StyleSheet.create({
  photos: { marginTop: 12 },
  box: {
    margin: DEFAULT_SPACING * 2,
    padding: DEFAULT_SPACING * 4,
    borderRadius: BorderRadius.Default,
    backgroundColor: Color.background.primary,
  },
  developer: { ...Typography.label_light.l, color: Color.text.secondary },
  large: { ...Typography.title.xl, color: ColorTheme.BLACK },
  text: { ...Typography.paragraph.s, color: ColorTheme.BLACK },
  apart: { marginTop: DEFAULT_SPACING * 3 },
});
