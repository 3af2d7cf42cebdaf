import { observer } from 'mobx-react-lite';
import { type ReactNode, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppearancePressable } from '@/base/appearance';
import { MainButton } from '@/base/buttons';
import { Text } from '@/base/text';
import {
  type BottomSheetHandle,
  BottomSheetWrapper,
  ModalizeHeader,
  SheetScrollView,
} from '@/components/modalize';
import { SwitchCell } from '@/components/switch';
import { fieldView } from '@/eav/forms';
import { NavigationService, type ScreenProps, useHardwareBack } from '@/services/navigation';
import { BorderRadius, Color, ColorTheme, FontStylesInter, GlobalStyles, Typography } from '@/theme';
import type { MortgageProgramDiscountModel } from '../model';
import type { OfferDiscountInputs } from '../openers';
import { inRoubles, inYears } from './figures';
import { DiscountBadge } from './rateSheets';
import { OfferHeader, type OfferProps } from './UIMPBankOfferCell';

/** Lets the user adjust a copy of an offer. */
export default function MortgageProgramBankOfferDiscount({
  bankOffer,
  onNewBankOffer,
  componentId,
}: OfferDiscountInputs & ScreenProps) {
  const sheet = useRef<BottomSheetHandle>(null);
  const isLeaving = useRef(false);
  const close = () => {
    isLeaving.current = true;
    sheet.current?.close();
  };
  const apply = () => {
    if (isLeaving.current) return;
    bankOffer.setIsSelected(true);
    onNewBankOffer(bankOffer);
    close();
  };
  // Bound after the sheet's own handler, which blocks Back while the sheet cannot be dragged away.
  useHardwareBack(close);

  const { loan_term_years_field, initial_payment_field, capital_composition_field } = bankOffer.fields;
  const { availableDiscounts } = bankOffer;
  return (
    <BottomSheetWrapper
      ref={sheet}
      enablePanDownToClose={false}
      handleComponent={null}
      onClose={() => NavigationService.dismissModal(componentId)}
      HeaderComponent={<ModalizeHeader title="Программа банка" onClosePressed={close} />}
    >
      <SheetScrollView
        bounces={false}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.content}
      >
        <OfferHeader model={bankOffer} style={styles.header} />
        {[loan_term_years_field, initial_payment_field, capital_composition_field].map((field) => {
          const Field = fieldView(field.Component, field);
          return (
            <View key={field.key} style={styles.box}>
              {Field && <Field controller={field} />}
            </View>
          );
        })}
        <Text style={styles.title}>
          {availableDiscounts.length > 0 ? 'Возможные скидки' : 'Нет возможных скидок в программе'}
        </Text>
        {availableDiscounts.map((discount) => (
          <MortgageProgramBankOfferDiscountCell key={discount.key} model={discount} />
        ))}
        <Text style={styles.title}>Выбранные условия</Text>
        <Conditions model={bankOffer} />
        <Apply model={bankOffer} onPress={apply} />
      </SheetScrollView>
    </BottomSheetWrapper>
  );
}

const Apply = observer(function Apply({ model, onPress }: OfferProps & { onPress: () => void }) {
  return (
    <MainButton
      appearanceType="button"
      sizeAppearanceType="button"
      size="medium"
      saves
      title="Применить и выбрать"
      disabled={model.hasError}
      style={styles.apply}
      onPress={onPress}
    />
  );
});

const MortgageProgramBankOfferDiscountCell = observer(function MortgageProgramBankOfferDiscountCell({
  model,
}: {
  model: MortgageProgramDiscountModel;
}) {
  const { title, value, selected, toggleSelected } = model;
  return (
    <AppearancePressable
      stateAppearancesType="grayListItem"
      holdsButtons
      style={styles.discount}
      onPress={toggleSelected}
    >
      <SwitchCell
        title={title}
        selected={selected}
        onSelectedChange={toggleSelected}
        style={styles.switchRow}
        textStyle={Typography.paragraph.s}
      >
        <DiscountBadge text={`-${value}%`} counts={selected} />
      </SwitchCell>
    </AppearancePressable>
  );
});

const Condition = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={styles.condition}>
    <Text style={styles.conditionTitle}>{title}</Text>
    <Text style={styles.value}>{children}</Text>
  </View>
);

const Conditions = observer(function Conditions({ model }: OfferProps) {
  const { rate_after_all_discounts_formatted: rate, formatted_base_interest_rate: base } = model;
  return (
    <>
      <Condition title="Платеж в месяц">
        <Text style={styles.payment}>{inRoubles(model.monthly_payment_formatted)}</Text>
      </Condition>
      <Condition title="Процентная ставка">
        {rate === base ? (
          rate
        ) : (
          <>
            <Text style={styles.rate}>{`${rate}   `}</Text>
            <Text style={styles.base}>{` ${base} `}</Text>
          </>
        )}
        {' %'}
      </Condition>
      <Condition title="Срок кредита">{inYears(model.loan_term_years)}</Condition>
      <Condition title="Сумма кредита">{inRoubles(model.credit_sum_formatted)}</Condition>
    </>
  );
});

const styles = StyleSheet.create({
  content: { paddingHorizontal: 8, rowGap: 8 },
  header: { paddingHorizontal: 8, paddingBottom: 8 },
  box: {
    borderWidth: 1,
    borderColor: ColorTheme.BLACK_0_8,
    borderRadius: BorderRadius.Default,
    overflow: 'hidden',
  },
  title: { ...Typography.title.l, marginTop: 8, paddingHorizontal: 8, color: ColorTheme.BLACK },
  discount: { minHeight: 48, paddingHorizontal: 8 },
  switchRow: { ...GlobalStyles.TextWrapper, minWidth: 0, columnGap: 8 },
  condition: { flexDirection: 'row', alignItems: 'center', columnGap: 8, paddingHorizontal: 8 },
  conditionTitle: { ...Typography.paragraph.s, flex: 1, color: Color.text.secondary },
  value: { ...Typography.paragraph.s, flexShrink: 0, color: ColorTheme.BLACK },
  apply: { marginHorizontal: 8, marginTop: 4, marginBottom: 12 },
  payment: { ...Typography.paragraph.m, ...FontStylesInter.SemiBold },
  rate: { ...FontStylesInter.Medium, color: Color.text.success },
  base: { textDecorationLine: 'line-through', color: Color.text.secondary },
});
