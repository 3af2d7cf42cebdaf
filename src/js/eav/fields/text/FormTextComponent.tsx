import { observer } from 'mobx-react-lite';
import type { AbstractFieldTextFormController, FieldViewProps } from '@/eav/forms';
import { MultipleFieldWrapper, useReport } from '../frame';
import { FormTextItem } from './FormTextItem';

/** The texts of a field, each under a floating label. */
export const FormTextComponent = observer(function FormTextComponent(
  props: FieldViewProps<AbstractFieldTextFormController>,
) {
  const { controller } = props;
  const { store } = controller;
  const report = useReport(props, 'textInputEavUpdate');
  return (
    <MultipleFieldWrapper
      data={store.selectedItems}
      model={controller}
      onUpdate={() => report(store.selectedItems)}
      renderItem={(row) => <FormTextItem {...row} />}
    />
  );
});
