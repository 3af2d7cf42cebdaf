import { observer } from 'mobx-react-lite';
import type { AbstractFieldDateFormController, DateValue, FieldViewProps } from '@/eav/forms';
import { useErrorAnimation, useLocalFieldError } from '../frame';
import { DateCell } from './DateCell';
import { chooseDate, insistsOnDate } from './dateSheet';

/** A date with its time of day. Of a field with several dates it edits the first. */
export const StandardDateComponent = observer(function StandardDateComponent({
  controller,
  onUpdate,
}: FieldViewProps<AbstractFieldDateFormController>) {
  const value = controller.store.selectedItems[0] as DateValue;
  const { localError, clearLocalError } = useLocalFieldError(controller);
  useErrorAnimation(controller);
  const choose = () =>
    chooseDate({
      controller,
      value,
      needToCheckBeforeApply: insistsOnDate(controller),
      onNewTimeRange: (range) => {
        clearLocalError();
        value.setTimeRange(range);
        onUpdate?.({ external_id: controller.fieldOptions.external_id, values: [range] });
      },
    });
  return <DateCell controller={controller} value={value} localError={localError} onPress={choose} />;
});
