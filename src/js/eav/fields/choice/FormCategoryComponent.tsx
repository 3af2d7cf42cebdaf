import { observer } from 'mobx-react-lite';
import type { AbstractFieldCategoryFormController, FieldViewProps } from '@/eav/forms';
import { FloatingValueCell } from '../frame';
import { categoryPicker } from './categoryPicker';

/** Options of a list, under a floating label. */
export const FormCategoryComponent = observer(function FormCategoryComponent(
  props: FieldViewProps<AbstractFieldCategoryFormController>,
) {
  const { controller } = props;
  return (
    <FloatingValueCell
      controller={controller}
      text={controller.store.text}
      iconName="ChevroneDown"
      onPress={categoryPicker(props, controller.clearError)}
    />
  );
});
