import type { AbstractFilterFormController, FieldViewName } from '@/eav/forms';

/** The views with floating labels, by the type of field. */
const floating: Partial<Record<string, FieldViewName>> = {
  text: 'FormTextComponent',
  string: 'FormTextComponent',
  email: 'FormTextComponent',
  integer: 'FormNumberComponent',
  decimal: 'FormNumberComponent',
  phone: 'FormPhoneComponent',
  money: 'FormMoneyComponent',
};

export const floatingView = ({ formOptions, Component }: AbstractFilterFormController) =>
  floating[formOptions.type] ?? Component;
