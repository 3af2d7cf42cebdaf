/*
 * Checks the rules between the calculator's fields by choosing and typing through the controllers'
 * stores, then reading the field flags and the body to send. The helpers act on the same
 * controllers that the form's reactions observe, so a rule has already run when the next line
 * looks at its result.
 */
import type { AbstractFieldCategoryFormController, AbstractFieldMoneyFormController } from '@/eav/forms';
import { MORTGAGE_DICTIONARIES } from '../../../../../local-platform/samples/mortgage';
import { CalculatorForm } from './CalculatorForm';

/**
 * An id that is not among the options leaves the selection empty instead of throwing.
 */
const choose = ({ store }: AbstractFieldCategoryFormController, id: number) =>
  store.setSelectedItems(store.sections[0]!.data.filter((item) => item.id === id));
const type = ({ store }: AbstractFieldMoneyFormController, text: string) =>
  store.selectedItems[0]!.setValue(text);
/**
 * The trip through JSON drops undefined keys, so the tests see the body as it would be sent.
 */
const payloadOf = (form: CalculatorForm) =>
  JSON.parse(JSON.stringify(form.convertEntity(form.store.getEntityToCreate(1))));

test('a house that is still to be built has no seller', () => {
  const form = new CalculatorForm(MORTGAGE_DICTIONARIES);
  const { sellerType, propertyType } = form.fields;
  choose(sellerType, 1);
  choose(propertyType, 10);
  expect([sellerType.editable, sellerType.required, payloadOf(form).seller_type_id]).toEqual([
    false,
    false,
    null,
  ]);
  expect(form.preCalculateMetaInfo.sellerTypeName).toBe('Без продавца недвижимости');
  // The seller becomes required again, but the earlier choice does not come back: it was cleared
  // and has to be made anew.
  choose(propertyType, 1);
  expect([sellerType.editable, sellerType.required, sellerType.selected]).toEqual([true, true, false]);
});

test('whoever does not work has no proof of income; items without ids are known by their place', () => {
  // With no ids given, the index serves as the id: HIRING is 0 and NOT_EMPLOYED is 1, and likewise
  // OTHER is 0 and WITHOUT_PROOF is 1.
  const form = new CalculatorForm({
    employment_type: [{ code: 'HIRING' }, { code: 'NOT_EMPLOYED' }],
    proof_of_income: [{ code: 'OTHER' }, { code: 'WITHOUT_PROOF', title: 'Никак' }],
  });
  const { employmentType, proofOfIncome } = form.fields;
  choose(employmentType, 1);
  expect([proofOfIncome.editable, proofOfIncome.text]).toEqual([false, 'Никак']);
  choose(employmentType, 0);
  // Going back to an employed state only unlocks the field; the proof that the rule selected stays
  // until the user changes it.
  expect([proofOfIncome.editable, proofOfIncome.text]).toEqual([true, 'Никак']);
  // The payload carries the id 1, and the type map leads from it back to the code.
  expect(form.typeMaps.proof_of_income_Map.get(payloadOf(form).proof_of_income)).toBe('WITHOUT_PROOF');
});

test('either the down payment is sent, or the sums that make it up', () => {
  const form = new CalculatorForm(MORTGAGE_DICTIONARIES);
  const { useMaternalCapital, maternalCapitalSum, ownFunds, initialPayment } = form.fields;
  const sums = () => {
    const { initial_payment, use_maternal_capital, own_funds, maternal_capital_sum } = payloadOf(form);
    return [initial_payment, use_maternal_capital, own_funds, maternal_capital_sum];
  };
  useMaternalCapital.onChangeValue(true);
  type(maternalCapitalSum, '400');
  // The down payment is left out while the capital is used, even though its field already shows
  // the running sum.
  expect(sums()).toEqual([undefined, true, undefined, '400']);
  type(ownFunds, '350');
  expect(initialPayment.editable).toBe(false);
  useMaternalCapital.onChangeValue(false);
  // 400 + 350 was written into the down payment while the flag was on, so 750 remains there and is
  // sent once the flag is off.
  expect(sums()).toEqual(['750', undefined, undefined, undefined]);
  expect([ownFunds.selected, initialPayment.editable, initialPayment.required]).toEqual([false, true, true]);
});
