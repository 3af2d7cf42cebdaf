/*
 * Builds a press handler that shows a boolean field's options in an action sheet and reports the
 * choice to the page.
 */
import type { AbstractFieldBooleanFormController, FieldViewProps } from '@/eav/forms';
import { chooseInActionSheet, plainOptionRow } from '../choice/chooseInActionSheet';

/** Opens the field's options. `onChosen` is called before the page gets the change. */
export const booleanSheet =
  ({ controller, onUpdate }: FieldViewProps<AbstractFieldBooleanFormController>, onChosen: () => void) =>
  () => {
    // Read at the press and not when the handler is built, so the sheet gets the sections the
    // store has at that moment.
    const { store, fieldOptions } = controller;
    return chooseInActionSheet({
      store,
      sections: store.sections.map(({ key, data }) => ({ key, data: data.map(plainOptionRow(store)) })),
      onChosen: (key) => {
        onChosen();
        onUpdate?.({ external_id: fieldOptions.external_id, values: [key] });
      },
    });
  };
