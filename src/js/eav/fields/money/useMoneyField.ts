import { useCallback } from 'react';
import { usePressingTextInputProps } from '@/components/inputs';
import type { AbstractFieldMoneyFormController, FieldViewProps, MoneyValue } from '@/eav/forms';
import type { Currency } from '@/eav/model';
import { useReport } from '../frame';

/** The common logic of both views of an amount. They report no value: pages read it from the field. */
export function useMoneyField(props: FieldViewProps<AbstractFieldMoneyFormController>) {
  const { controller } = props;
  const money = controller.store.selectedItems[0] as MoneyValue;
  const report = useReport(props, 'textInputWithFetch');
  const update = useCallback(() => report([]), [report]);
  return {
    money,
    update,
    input: usePressingTextInputProps(),
    currencyProps: {
      currency: money.currency,
      fromCurrencyVariants: controller.originalConfig?.settings?.currencies ?? [],
      editable: controller.editable,
      onChangeCurrency: (currency: Currency) => {
        money.setCurrency(currency);
        update();
      },
    },
  };
}
