import { useCallback } from 'react';
import { usePressingTextInputProps } from '@/components/inputs';
import type { AbstractFieldMoneyFormController, FieldViewProps, MoneyValue } from '@/eav/forms';
import type { Currency } from '@/eav/model';
import { useReport } from '../frame';

/** What both views of an amount do alike. Pages read the amount from the field: a report brings none. */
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
