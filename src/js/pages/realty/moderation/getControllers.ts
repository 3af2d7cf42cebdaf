import { DefaultObjectRealtyStore } from '@/configs/object-realty/form';
import {
  AbstractFieldRelationFormController,
  type AbstractFilterFormController,
  type BlocksOfFieldsStore,
  type FieldErrors,
  type FieldViewName,
  numberedBlocks,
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

/** The view for a field of this type. Undefined if there is none. */
export const formComponentBuilderForField = ({ controller }: { controller?: AbstractFilterFormController }) =>
  controller && inputs[controller.formOptions.type];

/**
 * A copy of the card's form for editing. A corrected field changes others as on the edit page: unit prices,
 * percentages, the data of a new building. Fields without an input are left out.
 */
export function copyToFillIn({ mapFields, initApplication }: BlocksOfFieldsStore): DefaultObjectRealtyStore {
  const copies = [...new Set(mapFields.values())].flatMap((controller) => {
    const view = formComponentBuilderForField({ controller });
    if (!view) return [];
    const copy = controller.getClone();
    copy.Component = view;
    if (copy instanceof AbstractFieldRelationFormController) {
      copy.takeSearchOf(controller as AbstractFieldRelationFormController);
    }
    return copy;
  });
  return DefaultObjectRealtyStore.create({ blocks: numberedBlocks([copies]), initApplication });
}

interface Refusal {
  store: BlocksOfFieldsStore;
  errors: FieldErrors;
  /** The external ids of the fields to fill in. */
  fields: readonly string[];
}

/** The fields that can be edited here, with their errors. */
export const getControllers = ({ store, errors, fields }: Refusal): AbstractFilterFormController[] =>
  fields.flatMap((id) => {
    const controller = store.mapFields.get(id);
    if (!controller) return [];
    controller.setEditable(true);
    const error = errors[id];
    if (error) controller.setError(store.checkError(error), id);
    return controller;
  });
