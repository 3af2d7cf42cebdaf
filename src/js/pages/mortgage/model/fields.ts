/*
 * Builds the input fields of an offer's editor and reads numbers back from their text. `getFields`
 * fills new controllers from the given terms, and the offer's model later reads the same
 * controllers to produce terms again. An empty input is treated in two ways: `amountOf` makes it 0
 * for sums, while `typedNumber` leaves it `NaN` so that validation can notice it.
 */
import {
  AbstractCompositionCustomForm,
  AbstractFieldBooleanFormController,
  AbstractFieldNumberFormController,
  type AbstractFilterFormController,
  ownField,
} from '@/eav/forms';
import { convertStringToFloat } from '@/utils/amount';
import { SPECIAL_SYMBOLS } from '@/utils/numbers';

/** A switch with two sums, which are shown while it is on. */
export const capitalGroup = (key: string, forms: AbstractFilterFormController[]) =>
  new AbstractCompositionCustomForm({
    key,
    forms,
    component: 'ExpandedBooleanCompositionCustomFormComponent',
  });

/** An empty amount counts as 0. */
export const amountOf = (text: string | undefined) => convertStringToFloat(text ?? '') || 0;

/** The number in a field; `NaN` while the field is empty. */
export const typedNumber = ({ store }: AbstractFieldNumberFormController) =>
  convertStringToFloat(store.value);

/** The values in an offer's editor, as they were typed. */
export interface OfferTerms {
  loan_term_years: string;
  initial_payment: string;
  withCapital: boolean;
  own_funds?: string;
  maternal_capital_sum?: string;
}

/**
 * The default value turns a sum that the request did not contain into an empty field.
 */
const decimal = (key: string, title: string, value = '', measurement?: string) =>
  new AbstractFieldNumberFormController({
    ...ownField(key, title, { type: 'decimal' }, { clearErrorOnBlur: false }),
    storeProps: { value },
    Component: 'FormNumberComponent',
    measurement,
  });

/** The fields in which an offer is adjusted. */
export function getFields(terms: OfferTerms) {
  const { ruble } = SPECIAL_SYMBOLS;
  const { no, yes } = AbstractFieldBooleanFormController.getDefaultValues();
  // Exactly one of the two items is selected from the start.
  const capital_field = new AbstractFieldBooleanFormController({
    ...ownField('capital_field', 'Материнский капитал', { type: 'boolean' }),
    storeProps: { sections: [{ key: '0', data: [no, yes] }], selectedItems: [terms.withCapital ? yes : no] },
    Component: 'FormBooleanComponent',
  });
  const maternal_capital_field = decimal(
    'maternal_capital_field',
    'Сумма матринского капитала',
    terms.maternal_capital_sum,
    ruble,
  );
  const self_money_field = decimal('self_money_field', 'Собственные средства', terms.own_funds, ruble);
  const initial_payment_field = decimal(
    'initial_payment',
    'Первоначальый взнос',
    terms.initial_payment,
    ruble,
  );
  // The editor's rule for this lock runs when the switch changes, so the first state has to be set
  // here.
  initial_payment_field.setEditable(!terms.withCapital);
  // The composition holds the same three controllers that are also returned singly, so both routes
  // lead to the same state.
  return {
    loan_term_years_field: decimal('loan_term_years', 'Срок кредита', terms.loan_term_years),
    initial_payment_field,
    capital_field,
    maternal_capital_field,
    self_money_field,
    capital_composition_field: capitalGroup('capital_composition', [
      capital_field,
      maternal_capital_field,
      self_money_field,
    ]),
  };
}

export type OfferFields = ReturnType<typeof getFields>;
