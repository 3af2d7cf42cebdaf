import { observer } from 'mobx-react-lite';
import type { AbstractFieldRelationFormController, FieldViewProps } from '@/eav/forms';
import { chevronSign, FieldValueText } from '../choice/cellParts';
import { StandardField, useErrorAnimation, useLocalFieldError } from '../frame';
import { relationPicker } from './relationPicker';

/** Related records as one line of text. */
export const InlineRelationComponent = observer(function InlineRelationComponent(
  props: FieldViewProps<AbstractFieldRelationFormController>,
) {
  const { controller } = props;
  const { store, appearance, editable } = controller;
  const { localError, clearLocalError } = useLocalFieldError(controller);
  useErrorAnimation(controller);
  return (
    <StandardField
      controller={controller}
      localError={localError}
      selected={store.selected}
      selectableRightProps={editable ? chevronSign : undefined}
      onPress={relationPicker(props, clearLocalError)}
    >
      <FieldValueText text={store.text} placeholder={appearance.placeholder} />
    </StandardField>
  );
});
