import { observer } from 'mobx-react-lite';
import type { AbstractFieldPhoneFormController, FieldViewProps } from '@/eav/forms';
import { MultipleFieldWrapper, useReport } from '../frame';
import { FormPhoneItem } from './FormPhoneItem';

/** The phones of a field, each under a floating label. */
export const FormPhoneComponent = observer(function FormPhoneComponent(
  props: FieldViewProps<AbstractFieldPhoneFormController>,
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
        <FormPhoneItem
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
