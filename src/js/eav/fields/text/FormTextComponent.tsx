import { observer } from 'mobx-react-lite';
import type { AbstractFieldTextFormController, FieldViewProps } from '@/eav/forms';
import { MultipleFieldWrapper, useReport } from '../frame';
import { FormTextItem } from './FormTextItem';

/** The texts of a field, each under a floating label. */
export const FormTextComponent = observer(function FormTextComponent(
  props: FieldViewProps<AbstractFieldTextFormController>,
) {
  const { controller } = props;
  const rows = controller.store.selectedItems;
  const report = useReport(props, 'textInputEavUpdate');
  const update = () => report(controller.store.selectedItems);
  return (
    <MultipleFieldWrapper
      data={rows}
      model={controller}
      onUpdate={update}
      renderItem={({ item, index }) => (
        <FormTextItem
          model={controller}
          item={item}
          index={index}
          onUpdate={update}
          isIgnoreError={index < rows.length - 1}
        />
      )}
    />
  );
});
