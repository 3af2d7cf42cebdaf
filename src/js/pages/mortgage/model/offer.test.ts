/** @jest-environment node */
import type { MortgageProgramCalculateModel as Offer } from './MortgageProgramCalculateModel';
import { initByFields } from './programme';
import { anOffer } from './sampleOffer';

/**
 * The rules start with `initReaction`; a bare clone would not recalculate its payment.
 */
function editorOf(offer: Offer) {
  const copy = offer.clone();
  copy.initReaction();
  return copy;
}
/**
 * Writes to the store directly, so nothing that the field's view does on typing happens here.
 */
const setPv = (offer: Offer, text: string) => offer.fields.initial_payment_field.store.setValue(text);
const setTerm = (offer: Offer, text: string) => offer.fields.loan_term_years_field.store.setValue(text);
const figures = (offer: Offer) => [offer.rate_after_all_discounts_formatted, offer.monthly_payment_formatted];

/**
 * The price is 5,000,000, so these discounts need more than 500,000 and more than 1,000,000.
 */
const steps = { pv_10_percent: 0.3, pv_20_percent: 0.5 };

test.each([
  { pv: '1000000', rate: 18, payment: '61 732' },
  { pv: '1000001', rate: 17.8, payment: '61 117' },
  { pv: '500000', rate: 18.3, payment: '70 490' },
])(
  'a down payment of $pv gives $rate % in the sheet, the list and the next sheet',
  ({ pv, rate, payment }) => {
    const offer = anOffer({ programme: steps });
    const copy = editorOf(offer);
    setPv(copy, pv);
    // Editing the copy must leave the offer as it was until the result is handed back.
    expect(figures(offer)).toEqual([18, '61 732']);
    offer.updateModelByAnotherModel(copy);
    for (const shown of [copy, offer, editorOf(offer)]) expect(figures(shown)).toEqual([rate, payment]);
  },
);

// A value may be a number, a text or an object around the number.
test.each([7.5, '7.5', { value: 7.5 }])("a programme's rate may come as %j", (rate) => {
  const fields = [{ external_id: 'base_interest_rate', values: [rate] }];
  expect(initByFields({ data: { fields } }, 5_000_000).base_interest_rate).toBe(7.5);
});

test('a discount that the platform applied starts switched on, and counts once', () => {
  const copy = editorOf(
    anOffer({ programme: { life_insurance: 0.5, payroll_project: 20 }, applied_ratios: ['life_insurance'] }),
  );
  const [applied, huge] = copy.availableDiscounts;
  expect(copy.appliedDiscounts).toEqual([{ label: 'life_insurance', rate: '0.5' }]);
  applied!.toggleSelected();
  // The rate of 18 already contains the 0.5, so refusing the discount gives 18.5.
  expect([copy.rate_after_all_discounts, copy.appliedDiscounts]).toEqual([18.5, []]);

  huge!.toggleSelected();
  // 18.5 - 20 is below 0 and is shown as 0. Without interest the payment is 4,000,000 / 240
  // months, about 16,667.
  expect(figures(copy)).toEqual([0, '16 667']);
  huge!.toggleSelected();
  // The rate returns to 18.5 because the negative value was kept inside; starting from 0 it would
  // have become 20.
  expect(copy.rate_after_all_discounts).toBe(18.5);
});

test.each([
  { term: '30', error: undefined },
  { term: '31', error: 'Срок кредита должен быть меньше 30' },
  { term: '0', error: 'Срок кредита должен быть больше 0' },
  { term: '', error: 'Введите корректные данные' },
  { pv: '', error: 'Введите корректные данные' },
  { pv: '5000001', error: 'ПВ не может превышать стоимости недвижимости 5 000 000' },
  { pv: '7000000', error: 'ПВ должен быть меньше максимальной суммы по кредиту 6 000 000' },
  { pv: '400000', error: 'ПВ должен быть не меньше 460 000' },
])('term $term, down payment $pv: $error', ({ term = '20', pv = '1000000', error }) => {
  // The credit limit is above the price of 5,000,000, so the two upper checks of the down payment
  // can be told apart.
  const copy = editorOf(anOffer({ programme: { age_credit: 30, sum_credit: 6_000_000 } }));
  setTerm(copy, term);
  setPv(copy, pv);
  const { loan_term_years_field, initial_payment_field } = copy.fields;
  // The field's view does this when the user types.
  initial_payment_field.clearError();
  // The error has to be back after the clearing above, which shows that the rule marks the field
  // again.
  expect(loan_term_years_field.errorText ?? initial_payment_field.errorText).toBe(error);
  expect(copy.hasError).toBe(Boolean(error));
  expect(copy.monthly_payment_formatted + copy.credit_sum_formatted).not.toContain('NaN');
});

test.each([
  [1, 1, false, 'full_package_pv'],
  [1, 2, true, 'two_doc_mat_pv'],
  [2, 1, true, 'ip_ooo_full_package_mat_pv'],
  [2, 2, false, 'two_doc_ip_ooo_pv'],
  [3, 2, true, 'self_employed_two_doc_mat_pv'],
])(
  'employment %i, proof %i, capital %s: the least down payment is in %s',
  (employment_type, proof_of_income, capital, key) => {
    // Capital that is off is passed as undefined, not as false.
    const payload = { employment_type, proof_of_income, use_maternal_capital: capital || undefined } as const;
    // 30% of the credit of 4,000,000. A lookup under a wrong key would fall back to 10% and give
    // 400,000.
    expect(anOffer({ programme: { [key]: 30 }, payload }).min_pv).toBe(1_200_000);
  },
);

test('an unknown proof asks for a tenth of the credit, an unknown employment for nothing', () => {
  expect(anOffer({ programme: { full_package_pv: 30 }, payload: { proof_of_income: 3 } }).min_pv).toBe(
    400_000,
  );
  // Undefined means that there is no minimum to check.
  expect(anOffer({ payload: { employment_type: 4 } }).min_pv).toBeUndefined();
});

test('the down payment follows the sums of the capital, and a second sheet opens as the first was left', () => {
  const offer = anOffer({
    programme: { maternal_capital_available: true, self_money_mat_rate: 20 },
    payload: { use_maternal_capital: true, maternal_capital_sum: '1000000' },
  });
  const copy = editorOf(offer);
  const { self_money_field, capital_field, initial_payment_field } = copy.fields;
  expect([self_money_field.store.value, initial_payment_field.editable, copy.hasError]).toEqual([
    '',
    false,
    false,
  ]);

  // The down payment becomes 1,000,000 + 100,000, of which the own funds are about 9.1%, less than
  // the required 20%.
  self_money_field.store.setValue('100000');
  expect(copy.initial_payment).toBe(1_100_000);
  expect(self_money_field.errorText).toBe('Сумма собственных средств должна быть не меньше 20%');

  // Switching off empties the sums, and without own funds their error disappears too.
  capital_field.onChangeValue(false);
  expect([initial_payment_field.store.value, self_money_field.errorText]).toEqual(['', undefined]);
  setPv(copy, '900000');
  offer.updateModelByAnotherModel(copy);
  // The new sheet starts from the text in the store, where the digits are grouped.
  expect(editorOf(offer).terms).toMatchObject({
    withCapital: false,
    initial_payment: '900 000',
    maternal_capital_sum: '',
  });
});
