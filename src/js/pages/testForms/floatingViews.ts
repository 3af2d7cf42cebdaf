import type { AbstractFilterFormController, FieldViewName } from '@/eav/forms';

/** For each view with a title above its value, the one with a floating label. */
const floating: Partial<Record<FieldViewName, FieldViewName>> = {
  StandardTextComponent: 'FormTextComponent',
  StandardNumberComponent: 'FormNumberComponent',
  StandardPhoneComponent: 'FormPhoneComponent',
  StandardMoneyComponent: 'FormMoneyComponent',
  StandardDateComponent: 'FormDateComponent',
  ModalizeFieldCategoryComponent: 'FormCategoryComponent',
  InlineRelationComponent: 'FormRelationComponent',
  WithActionRelationFieldComponent: 'FormRelationComponent',
  SwitchBooleanComponent: 'FormBooleanComponent',
  ModalizeBooleanComponent: 'FormModalizeBooleanComponent',
};

export const floatingView = ({ Component }: Pick<AbstractFilterFormController, 'Component'>) =>
  Component && (floating[Component] ?? Component);
