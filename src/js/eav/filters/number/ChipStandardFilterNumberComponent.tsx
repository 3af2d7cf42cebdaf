import { observer } from 'mobx-react-lite';
import { FilterChips } from '@/eav/cells';
import type { FieldViewProps } from '@/eav/forms';
import { toNumberInputValuesModalize } from '@/services/sheets';
import { convertFloatToString, convertStringToFloat } from '@/utils/amount';
import { useFieldUpdate } from '../frame';
import type { AbstractFilterFieldNumberFormController } from './AbstractFilterFieldNumberFormController';

/** The unit after the comma of a label: " ₽" for "Цена, ₽". */
const measurementOf = (label: string) => (label.includes(',') ? label.slice(label.lastIndexOf(',') + 1) : '');

const readNumber = (text: string) => {
  const number = convertStringToFloat(text);
  return Number.isNaN(number) ? undefined : number;
};

export const ChipStandardFilterNumberComponent = observer(function ChipStandardFilterNumberComponent(
  props: FieldViewProps<AbstractFilterFieldNumberFormController>,
) {
  const { store, appearance, fieldOptions, formOptions } = props.controller;
  const { placeholder, numberTextInputProps } = appearance;
  const { multiple, required, type } = formOptions;
  const measurement = measurementOf(fieldOptions.label);
  const shown = multiple ? store.text : store.from.value;
  const update = useFieldUpdate(props);

  const edit = () =>
    toNumberInputValuesModalize({
      initValues: [readNumber(store.from.value), readNumber(store.to.value)],
      placeholder,
      multiple,
      required,
      measurement,
      title: { text: fieldOptions.label, style: {} },
      numberTextInputProps,
      onApplyText: (numbers) => {
        const write = (number: number | null | undefined) =>
          typeof number === 'number' ? convertFloatToString(number, type === 'decimal' ? 2 : 0) : '';
        store.from.setValue(write(numbers[0]));
        store.to.setValue(write(numbers[1]));
        update([numbers]);
      },
    });
  return (
    <FilterChips
      selected={store.selected}
      title={shown ? `${shown}${measurement}` : placeholder}
      onPress={edit}
    />
  );
});
