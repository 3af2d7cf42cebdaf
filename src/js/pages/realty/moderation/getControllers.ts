import {
  AbstractFieldRelationFormController,
  type AbstractFilterFormController,
  type BlocksOfFieldsStore,
  type FieldErrors,
  type FieldViewName,
} from '@/eav/forms';

const inputs: Readonly<Partial<Record<string, FieldViewName>>> = {
  category: 'FormCategoryComponent',
  address: 'FormAddressComponent',
  string: 'FormTextComponent',
  number: 'FormNumberComponent',
  boolean: 'ModalizeBooleanComponent',
  integer: 'FormNumberComponent',
  phone: 'FormPhoneComponent',
  decimal: 'FormNumberComponent',
  text: 'FormTextComponent',
  email: 'FormTextComponent',
  relation: 'FormRelationComponent',
  json: 'StandardJsonComponent',
  status: 'HorizontalStatusComponent',
  image: 'FormImageComponent',
  date: 'FormDateComponent',
  results_contacts: 'StandardFieldResultsComponents',
  money: 'FormMoneyComponent',
};

/** The input for a field of this type, if there is one. */
export const formComponentBuilderForField = ({ controller }: { controller?: AbstractFilterFormController }) =>
  controller && inputs[controller.formOptions.type];

interface Refusal {
  store: BlocksOfFieldsStore;
  errors: FieldErrors;
  /** The external ids of the fields to fill in. */
  fields: readonly string[];
}

/** Copies of the card's fields that can be filled in, each with its error. Fields without an input are left out. */
export const getControllers = ({ store, errors, fields }: Refusal): AbstractFilterFormController[] =>
  fields.flatMap((id) => {
    const controller = store.mapFields.get(id);
    const view = formComponentBuilderForField({ controller });
    if (!controller || !view) return [];
    const copy = controller.getClone();
    copy.setEditable(true);
    copy.Component = view;
    if (copy instanceof AbstractFieldRelationFormController) {
      copy.takeSearchOf(controller as AbstractFieldRelationFormController);
    }
    const error = errors[id];
    if (error) copy.setError(store.checkError(error), id);
    return copy;
  });
