import type { AbstractFilterFormController, FieldViewName } from '@/eav/forms';

/** Maps each view with its title above the value to the same view with a floating label. */
const floating: Partial<Record<FieldViewName, FieldViewName>> = {
  StandardTextComponent: 'FormTextComponent',
  StandardNumberComponent: 'FormNumberComponent',
  StandardPhoneComponent: 'FormPhoneComponent',
  StandardMoneyComponent: 'FormMoneyComponent',
  StandardDateComponent: 'FormDateComponent',
  StandardAddressComponent: 'FormAddressComponent',
  StandardImageFieldComponent: 'FormImageComponent',
  SwitchBooleanComponent: 'FormBooleanComponent',
  ModalizeBooleanComponent: 'FormModalizeBooleanComponent',
  ModalizeFieldCategoryComponent: 'FormCategoryComponent',
  InlineRelationComponent: 'FormRelationComponent',
  WithActionRelationFieldComponent: 'FormRelationComponent',
};

export const floatingView = ({ Component }: AbstractFilterFormController) =>
  (Component && floating[Component]) ?? Component;
