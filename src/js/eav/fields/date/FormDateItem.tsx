import { observer } from 'mobx-react-lite';
import type { AbstractFieldDateFormController, DateValue } from '@/eav/forms';
import { type FieldRowProps, FloatingValueCell } from '../frame';
import { chooseDate, insistsOnDate } from './dateSheet';

/** One date of a field, under a floating label. */
export const FormDateItem = observer(function FormDateItem({
  model,
  item,
  index,
  onUpdate,
  isIgnoreError,
}: FieldRowProps<AbstractFieldDateFormController, DateValue>) {
  const ownError = model.error.values?.[index];
  const choose = () =>
    chooseDate({
      controller: model,
      value: item,
      needToCheckBeforeApply: insistsOnDate(model),
      onNewTimeRange: (range) => {
        model.clearError();
        item.clear();
        item.setTimeRange(range);
        onUpdate();
      },
    });
  return (
    <FloatingValueCell
      controller={model}
      text={item.selected ? item.text?.trim() : undefined}
      iconName="Calendar"
      isWrong={Boolean(ownError)}
      customErrorMessage={ownError}
      isIgnoreError={isIgnoreError}
      onPress={choose}
    />
  );
});
