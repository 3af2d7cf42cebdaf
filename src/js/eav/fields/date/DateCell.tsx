import { observer } from 'mobx-react-lite';
import type { AbstractFilterFormController, FormDateTimeRangeStore } from '@/eav/forms';
import { calendarSign, FieldValueText } from '../choice/cellParts';
import { StandardField } from '../frame';

interface Props {
  controller: AbstractFilterFormController;
  value: Pick<FormDateTimeRangeStore, 'selected' | 'text'>;
  localError?: string;
  onPress: () => void;
}

/** A date under its title. */
export const DateCell = observer(function DateCell({ value, ...field }: Props) {
  return (
    <StandardField {...field} defaultRightProps={calendarSign}>
      <FieldValueText
        text={value.selected ? value.text?.trim() : undefined}
        placeholder={field.controller.appearance.placeholder}
      />
    </StandardField>
  );
});
