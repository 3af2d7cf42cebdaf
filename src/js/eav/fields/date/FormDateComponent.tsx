import { observer } from 'mobx-react-lite';
import type { AbstractFieldDateFormController, FieldViewProps } from '@/eav/forms';
import { MultipleFieldWrapper } from '../frame';
import { FormDateItem } from './FormDateItem';

/** The dates of a field, each under a floating label. */
export const FormDateComponent = observer(function FormDateComponent({
  controller,
  onUpdate,
}: FieldViewProps<AbstractFieldDateFormController>) {
  const rows = controller.store.selectedItems;
  const { external_id } = controller.fieldOptions;
  const update = () => onUpdate?.({ external_id, values: [] });
  return (
    <MultipleFieldWrapper
      data={rows}
      model={controller}
      onUpdate={update}
      renderItem={({ item, index }) => (
        <FormDateItem
          controller={controller}
          item={item}
          index={index}
          onUpdate={update}
          isIgnoreError={index < rows.length - 1}
        />
      )}
    />
  );
});
