import { observer } from 'mobx-react-lite';
import type { AbstractFieldCategoryFormController, FieldViewProps } from '@/eav/forms';
import { StandardField, useErrorAnimation, useLocalFieldError } from '../frame';
import { chevronSign, FieldValueText } from './cellParts';
import { chooseInActionSheet, optionRow } from './chooseInActionSheet';

/** One of a few options, chosen in an action sheet. */
export const ModalizeFieldCategoryComponent = observer(function ModalizeFieldCategoryComponent({
  controller,
  onUpdate,
}: FieldViewProps<AbstractFieldCategoryFormController>) {
  const { store, appearance, editable } = controller;
  const { external_id } = controller.fieldOptions;
  const { localError, clearLocalError } = useLocalFieldError(controller);
  useErrorAnimation(controller);

  const choose = () =>
    chooseInActionSheet({
      store,
      sections: store.sections.map(({ data }, index) => ({
        key: String(index),
        data: data.map(optionRow(store)),
      })),
      onChosen: (key) => {
        clearLocalError();
        onUpdate?.({ external_id, values: [key] });
      },
    });
  return (
    <StandardField
      controller={controller}
      localError={localError}
      defaultRightProps={editable ? chevronSign : undefined}
      onPress={choose}
    >
      <FieldValueText text={store.text} placeholder={appearance.placeholder} />
    </StandardField>
  );
});
