import { observer } from 'mobx-react-lite';
import type { AbstractFieldPhoneFormController, FieldViewProps } from '@/eav/forms';
import { MultipleFieldWrapper, useReport } from '../frame';
import { FormPhoneItem } from './FormPhoneItem';

/** The phones of a field, each under a floating label. */
export const FormPhoneComponent = observer(function FormPhoneComponent(
  props: FieldViewProps<AbstractFieldPhoneFormController>,
) {
  const { controller } = props;
  const { store } = controller;
  const report = useReport(props, 'textInputEavUpdate');
  return (
    <MultipleFieldWrapper
      data={store.selectedItems}
      model={controller}
      onUpdate={() => report(store.selectedItems)}
      renderItem={(row) => <FormPhoneItem {...row} />}
    />
  );
});
