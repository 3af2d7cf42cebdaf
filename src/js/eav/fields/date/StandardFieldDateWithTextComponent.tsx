import { observer } from 'mobx-react-lite';
import type { AbstractFieldDateWithTextValue, FieldViewProps } from '@/eav/forms';
import { toTextInputValuesModalize } from '@/services/sheets';
import { GlobalStyles } from '@/theme';
import { MomentFormats } from '@/utils/dates';
import { useErrorAnimation, useLocalFieldError } from '../frame';
import { DateCell } from './DateCell';
import { chooseDate } from './dateSheet';

/** The next contact's date. It is kept only together with the result of the last contact. */
export const StandardFieldDateWithTextComponent = observer(function StandardFieldDateWithTextComponent({
  controller,
  onUpdate,
}: FieldViewProps<AbstractFieldDateWithTextValue>) {
  const { store, formOptions, fieldOptions } = controller;
  const { localError, clearLocalError } = useLocalFieldError(controller);
  useErrorAnimation(controller);
  const choose = () =>
    chooseDate({
      controller,
      value: store,
      needToCheckBeforeApply: formOptions.needToCheckBeforeEditRequiredBeforeUpdate,
      onTimeRangeApply: ({ timeRange, closeModalize }) =>
        toTextInputValuesModalize({
          title: {
            text: timeRange.start?.format(MomentFormats.BEAUTIFUL_DATETIME) ?? 'Без даты',
            style: [GlobalStyles.FieldText, { textAlign: 'center' }],
          },
          placeholder: 'Результаты последнего контакта',
          required: true,
          multiple: false,
          onApplyText: ([result = '']) => {
            clearLocalError();
            store.setTimeRange(timeRange);
            controller.setTextValue(result);
            closeModalize();
            onUpdate?.({ external_id: fieldOptions.external_id, values: [timeRange] });
          },
        }),
    });
  return <DateCell controller={controller} value={store} localError={localError} onPress={choose} />;
});
