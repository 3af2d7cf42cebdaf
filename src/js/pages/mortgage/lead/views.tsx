/*
 * Draws the bank offers of a custom form as a column of cells, and registers that view when the
 * module is loaded.
 */
import { StyleSheet, View } from 'react-native';
import { type FieldViewProps, registerFieldViews } from '@/eav/forms';
import { ColorTheme } from '@/theme';
import { UIMPBankOfferCell } from '../offers';
import type { MPSelectedBankOfferCustomFormModel } from './MPSelectedBankOfferCustomFormModel';

const MPSelectedBankOfferCustomForm = ({
  controller,
}: FieldViewProps<MPSelectedBankOfferCustomFormModel>) => (
  <View style={styles.list}>
    {controller.bankOffers.map((offer, index) => (
      <UIMPBankOfferCell key={index} model={offer} />
    ))}
  </View>
);

const styles = StyleSheet.create({ list: { rowGap: 8, backgroundColor: ColorTheme.EXTRA_LIGHT_GREY } });

const views = { MPSelectedBankOfferCustomForm };
registerFieldViews(views);

declare module '@/eav/forms/fieldViews' {
  // Taking the keys from `views` keeps the declared names equal to the registered ones.
  interface FieldViews extends Record<keyof typeof views, true> {}
}
