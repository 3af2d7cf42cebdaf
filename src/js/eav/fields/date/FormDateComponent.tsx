import { observer } from 'mobx-react-lite';
import type { AbstractFieldDateFormController, FieldViewProps } from '@/eav/forms';
import { MultipleFieldWrapper } from '../frame';
import { FormDateItem } from './FormDateItem';

/** The dates of a field, each under a floating label. */
export const FormDateComponent = observer(function FormDateComponent({
  controller,
  onUpdate,
}: FieldViewProps<AbstractFieldDateFormController>) {
  const { external_id } = controller.fieldOptions;
  return (
    <MultipleFieldWrapper
      data={controller.store.selectedItems}
      model={controller}
      onUpdate={() => onUpdate?.({ external_id })}
      renderItem={(row) => <FormDateItem {...row} />}
    />
  );
});
