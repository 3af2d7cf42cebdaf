import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Text } from '@/base/text';
import { OldNewValueWithLineThrough } from '@/components/actionLabel';
import { BorderRadius, Color, ColorTheme, FontStylesInter, Typography } from '@/theme';
import type { MortgageProgramCalculateModel } from '../model';
import { inRoubles, inYears } from './figures';
import { RateReducedModalWrapper, type RateSection } from './rateSheets';

export interface OfferProps {
  model: MortgageProgramCalculateModel;
  style?: StyleProp<ViewStyle>;
}

function rateSections(offer: MortgageProgramCalculateModel): RateSection[] {
  const own = offer.rate_after_all_discounts_formatted;
  return [
    {
      title: `Ставка снижена на ${(offer.formatted_base_interest_rate - own).toFixed(2)}%`,
      data: [
        { label: 'Базовая ставка', rate: String(offer.programme.base_interest_rate), isRate: true },
        { label: 'Ваша ставка', rate: String(own), isRate: true },
      ],
    },
    { title: 'Что изменило ставку', data: offer.appliedDiscounts },
  ];
}

/** The bank, its programme and the rate. */
export const OfferHeader = observer(function OfferHeader({
  model,
  style,
  explainsRate,
}: OfferProps & { explainsRate?: boolean }) {
  const rate = (
    <OldNewValueWithLineThrough
      oldValue={model.formatted_base_interest_rate}
      newValue={model.rate_after_all_discounts_formatted}
    />
  );
  return (
    <View style={[styles.row, style]}>
      <View style={styles.half}>
        <Text style={styles.bank}>{model.title}</Text>
        {model.subtitle ? <Text style={styles.programme}>{model.subtitle}</Text> : null}
      </View>
      {explainsRate ? (
        <RateReducedModalWrapper sections={rateSections(model)}>{rate}</RateReducedModalWrapper>
      ) : (
        rate
      )}
    </View>
  );
});

const Figure = ({ caption, value, isMain }: { caption: string; value: string; isMain?: boolean }) => (
  <View style={styles.half}>
    <Text style={styles.caption}>{caption}</Text>
    <Text style={[styles.value, isMain && FontStylesInter.SemiBold]}>{value}</Text>
  </View>
);

/** The card of an offer, with its children at the bottom. */
export const UIMPBankOfferCell = observer(function UIMPBankOfferCell({
  model,
  style,
  children,
}: OfferProps & { children?: ReactNode }) {
  return (
    <View testID="bank_offer" style={[styles.card, style]}>
      <OfferHeader model={model} explainsRate />
      <View style={styles.figures}>
        <Figure caption="Сумма кредита" value={inRoubles(model.credit_sum_formatted)} />
        <Figure caption="Платеж в месяц" value={inRoubles(model.monthly_payment_formatted)} isMain />
      </View>
      <View style={styles.figures}>
        <Figure caption="Срок кредита" value={inYears(model.loan_term_years)} />
        <Figure caption="Первоначальный взнос" value={inRoubles(model.initial_payment_formatted)} />
      </View>
      {children}
    </View>
  );
});

const styles = StyleSheet.create({
  card: { padding: 16, rowGap: 8, borderRadius: BorderRadius.Default, backgroundColor: ColorTheme.WHITE },
  row: { flexDirection: 'row', alignItems: 'flex-start', columnGap: 8 },
  // A caption on two lines must not push its number out of line.
  figures: { flexDirection: 'row', alignItems: 'flex-end', columnGap: 8 },
  half: { flex: 1, minWidth: 0 },
  bank: { ...Typography.title.l, color: ColorTheme.BLACK },
  programme: { ...Typography.paragraph.s, color: Color.text.secondary },
  caption: { ...Typography.label_light.l, color: Color.text.secondary },
  value: { ...Typography.paragraph.m, color: ColorTheme.BLACK },
});
