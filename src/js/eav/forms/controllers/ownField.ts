import type { FieldOptions, FormOptions } from '../formProps';
import { AbstractFilterFormController } from './AbstractFilterFormController';

/** The settings of a titled field that no template describes. */
export const ownField = (
  key: string,
  text: string,
  formOptions?: Partial<FormOptions>,
  fieldOptions?: Partial<FieldOptions>,
) =>
  AbstractFilterFormController.getRandomConstructorProps({
    key,
    appearance: { header: { title: { text } } },
    formOptions,
    fieldOptions,
  });
