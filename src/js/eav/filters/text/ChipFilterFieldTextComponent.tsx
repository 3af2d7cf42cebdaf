import { observer } from 'mobx-react-lite';
import { FilterChips } from '@/eav/cells';
import type { FieldViewProps } from '@/eav/forms';
import { toTextInputValuesModalize } from '@/services/sheets';
import { useFieldUpdate } from '../frame';
import type { AbstractFieldTextFormController } from './AbstractFieldTextFormController';

export const ChipFilterFieldTextComponent = observer(function ChipFilterFieldTextComponent(
  props: FieldViewProps<AbstractFieldTextFormController>,
) {
  const { store, appearance, title = '' } = props.controller;
  const { placeholder } = appearance;
  const update = useFieldUpdate(props);
  const type = () =>
    toTextInputValuesModalize({
      initValues: [store.value || undefined, undefined],
      required: false,
      multiple: false,
      placeholder,
      title: { ...appearance.header?.title, text: title },
      onApplyText: (values) => {
        store.setValue(values[0] ?? '');
        update(values);
      },
    });
  return <FilterChips selected={store.selected} title={store.value || placeholder || '...'} onPress={type} />;
});
