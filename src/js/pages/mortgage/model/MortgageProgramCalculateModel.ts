/*
 * Holds a bank's offer as MobX state and recalculates it while the term, down payment, capital or
 * discounts change. The text in the fields and the flags of the discounts are the inputs, from
 * which getters derive the credit, rate, limits and errors. To edit an offer, take a `clone`,
 * start its rules with `initReaction`, and hand the result back through
 * `updateModelByAnotherModel`. The monthly payment is stored, not derived, so it keeps the
 * platform's number until a rule replaces it.
 */
import { action, autorun, comparer, computed, makeObservable, observable, reaction } from 'mobx';
import type { AbstractFieldNumberFormController } from '@/eav/forms';
import { formatIntegerValues } from '@/utils/amount';
import { EXTREME_VALUES, MortgageProgramFieldsConstants } from './constants';
import { amountOf, getFields, type OfferFields, type OfferTerms, typedNumber } from './fields';
import { MortgageProgramDiscountModel } from './MortgageProgramDiscountModel';
import { annuity, findPvDiscount, initByFields, minPvPercent, type Programme } from './programme';
import type { CalculateItem, PreCalculatePayload, TypeMaps } from './types';

/** The platform's answer and its request. Copies share it, since it never changes. */
export interface OfferSource extends TypeMaps {
  calculateItem: CalculateItem;
  precalculatePayload: PreCalculatePayload;
}

const NO_NUMBER = 'Введите корректные данные';

/** Whole roubles with separated thousands. An empty text for an invalid number. */
const roubles = (sum: number) => formatIntegerValues(sum.toFixed(2));
/**
 * Converting back to a number drops trailing zeros, so 17.80 becomes 17.8.
 */
const twoDecimals = (rate: number) => Number(rate.toFixed(2));

/** A bank's offer and its editor. The numbers depend on the term, the down payment (PV) and the discounts. */
export class MortgageProgramCalculateModel {
  readonly programme: Programme;
  /** The property's price. */
  readonly total_sum: number;
  /**
   * Keys of what the platform's rate already includes. They stay as received, because later
   * changes of the discounts are measured against them.
   */
  readonly applied_ratios: ReadonlySet<string>;
  fields: OfferFields;
  availableDiscounts: readonly MortgageProgramDiscountModel[];
  /** The platform's value until the user changes something. */
  monthly_payment: number;
  isSelected = false;

  /**
   * The terms come separately from the source, so that a clone can open with the current text of
   * the fields instead of the request's values.
   */
  private constructor(
    private readonly source: OfferSource,
    terms: OfferTerms,
  ) {
    const { mortgage_program, credit_sum, initial_payment, monthly_payment, applied_ratios } =
      source.calculateItem;
    // The price must be known before `initByFields`, which turns percent thresholds into roubles:
    // 4,000,000 + 1,000,000 gives 5,000,000, and a 20% threshold becomes 1,000,000.
    this.total_sum = Number(credit_sum) + Number(initial_payment);
    this.programme = initByFields(mortgage_program, this.total_sum);
    this.applied_ratios = new Set(applied_ratios);
    this.monthly_payment = Number(monthly_payment);
    this.fields = getFields(terms);
    this.fields.capital_field.setEditable(this.programme.maternal_capital_available);
    // The rate already includes the discounts that the platform has applied.
    this.availableDiscounts = this.programme.discounts.map(
      (discount) =>
        new MortgageProgramDiscountModel({ ...discount, selected: this.applied_ratios.has(discount.key) }),
    );
    // The type argument lets MobX accept the private method's name. `observable.ref` tracks the
    // replacement of the fields or the list, while the discounts observe their own flags.
    makeObservable<this, 'takeDiscountsAndPayment'>(this, {
      takeDiscountsAndPayment: action,
      fields: observable.ref,
      availableDiscounts: observable.ref,
      monthly_payment: observable,
      isSelected: observable,
      rate_after_all_discounts: computed,
      setIsSelected: action,
      setMonthlyPayment: action,
      updateModelByAnotherModel: action.bound,
    });
  }

  static fromCalculateItem(source: OfferSource) {
    // The term and the down payment come from the answer, the capital from the request. A missing
    // capital flag counts as off.
    const { calculateItem: item, precalculatePayload: payload } = source;
    return new MortgageProgramCalculateModel(source, {
      loan_term_years: String(item.loan_term_years),
      initial_payment: String(item.initial_payment),
      withCapital: payload.use_maternal_capital === true,
      own_funds: payload.own_funds,
      maternal_capital_sum: payload.maternal_capital_sum,
    });
  }

  get precalculatePayload() {
    return this.source.precalculatePayload;
  }

  get title() {
    return this.programme.title;
  }

  get subtitle() {
    return this.programme.subtitle;
  }

  /**
   * Returns the text, not numbers, so a clone also restores an empty field.
   */
  get terms(): OfferTerms {
    const { fields } = this;
    return {
      loan_term_years: fields.loan_term_years_field.store.value,
      initial_payment: fields.initial_payment_field.store.value,
      withCapital: fields.capital_field.selectedItemIsTrue,
      own_funds: fields.self_money_field.store.value,
      maternal_capital_sum: fields.maternal_capital_field.store.value,
    };
  }

  get loan_term_years() {
    return typedNumber(this.fields.loan_term_years_field);
  }

  get initial_payment() {
    return typedNumber(this.fields.initial_payment_field);
  }

  /**
   * `NaN` while the down payment is empty; `roubles` then shows an empty text.
   */
  get credit_sum() {
    return this.total_sum - this.initial_payment;
  }

  /** The least down payment. It is calculated from the credit, not from the price. */
  get min_pv(): number | undefined {
    // A larger down payment lowers the credit and with it this minimum. At 10%, a down payment of
    // 400,000 for a price of 5,000,000 leaves a credit of 4,600,000, so the minimum is 460,000.
    const { employmentTypeMap, proof_of_income_Map, precalculatePayload: payload } = this.source;
    const percent = minPvPercent(this.programme, {
      employment: employmentTypeMap.get(payload.employment_type),
      proof: proof_of_income_Map.get(payload.proof_of_income),
      withCapital: this.terms.withCapital,
    });
    return percent === undefined ? undefined : (percent * this.credit_sum) / 100;
  }

  get current_pv_discount() {
    return findPvDiscount({
      initial_payment: this.initial_payment,
      pvDiscounts: this.programme.pv_discounts,
    });
  }

  /** The rate with the chosen discounts. It may be below 0, so that removing one gives the old rate again. */
  get rate_in_percent_after_discounts() {
    // The difference is 1 for an applied discount now switched off, -1 for a new one switched on,
    // and 0 for one left as it was. From 18, removing an applied 0.5 gives 18.5, and adding 20
    // then gives -1.5.
    return this.availableDiscounts.reduce(
      (rate, { key, value, selected }) =>
        rate + value * (Number(this.applied_ratios.has(key)) - Number(selected)),
      Number(this.source.calculateItem.rate_in_percent_after_discounts),
    );
  }

  /** The platform's rate includes the discount for the down payment in the request. */
  get rate_after_all_discounts() {
    // The old down payment discount is added back before the current one is taken off. If the rate
    // of 18 included 0.3 and the new down payment earns 0.5, the result is 18 + 0.3 - 0.5 = 17.8.
    const { initial_payment } = this.source.calculateItem;
    const baseline = findPvDiscount({ initial_payment, pvDiscounts: this.programme.pv_discounts });
    const change = (baseline?.rate ?? 0) - (this.current_pv_discount?.rate ?? 0);
    return Math.max(0, this.rate_in_percent_after_discounts + change);
  }

  get rate_after_all_discounts_formatted() {
    return twoDecimals(this.rate_after_all_discounts);
  }

  get formatted_base_interest_rate() {
    return twoDecimals(this.programme.base_interest_rate);
  }

  get credit_sum_formatted() {
    return roubles(this.credit_sum);
  }

  get initial_payment_formatted() {
    return roubles(this.initial_payment);
  }

  get monthly_payment_formatted() {
    return roubles(this.monthly_payment);
  }

  /** The discounts that the platform has applied, except those that the user has switched off. */
  get appliedDiscounts(): { label: string; rate: string }[] {
    const { sum_credit_over_rate, pv_discounts } = this.programme;
    const largeCredit = {
      key: MortgageProgramFieldsConstants.sum_credit_over,
      label: 'Сумма кредита свыше',
      rate: sum_credit_over_rate,
    };
    return [
      ...this.availableDiscounts.flatMap(({ key, title, value, selected }) =>
        selected ? { key, label: title, rate: value } : [],
      ),
      ...(sum_credit_over_rate ? [largeCredit] : []),
      ...pv_discounts,
    ]
      .filter(({ key }) => this.applied_ratios.has(key))
      .map(({ label, rate }) => ({ label, rate: String(rate) }));
  }

  get hasError(): boolean {
    // Works from the values, not from the marks in the fields, so it is also right for a model
    // whose rules were not started.
    return Boolean(this.termError ?? this.pvError ?? this.ownFundsError);
  }

  setIsSelected(isSelected: boolean) {
    this.isSelected = isSelected;
  }

  setMonthlyPayment(payment: number) {
    this.monthly_payment = payment;
  }

  /** A copy for editing. It is not selected at first. */
  clone() {
    // The constructor resets the discounts and the payment to the platform's values, so they must
    // be copied after it.
    const copy = new MortgageProgramCalculateModel(this.source, this.terms);
    copy.takeDiscountsAndPayment(this);
    return copy;
  }

  /**
   * Takes over the other model's field controllers themselves, but clones its discounts. Start the
   * next edit with `clone`, which creates new controllers.
   */
  updateModelByAnotherModel(other: MortgageProgramCalculateModel) {
    this.fields = other.fields;
    this.isSelected = other.isSelected;
    this.takeDiscountsAndPayment(other);
  }

  /** Starts the rules of the editor, which end with its fields. */
  initReaction() {
    // Call this once for a model: a second call would start every rule again.
    const {
      loan_term_years_field,
      initial_payment_field,
      capital_field,
      maternal_capital_field,
      self_money_field,
    } = this.fields;
    keepMarked(loan_term_years_field, () => this.termError);
    keepMarked(initial_payment_field, () => this.pvError);
    keepMarked(self_money_field, () => this.ownFundsError);
    reaction(
      () => capital_field.selectedItemIsTrue,
      (isOn) => {
        // With capital the down payment is the sum of the two other fields, so it is locked.
        // Clearing all three keeps amounts of one mode out of the other.
        initial_payment_field.setEditable(!isOn);
        for (const field of [initial_payment_field, maternal_capital_field, self_money_field]) field.clear();
      },
    );
    // A reaction does not run at the start, so the platform's down payment stays until one of the
    // sums changes.
    reaction(
      () => [maternal_capital_field.store.value, self_money_field.store.value],
      ([capital, own]) => {
        const sum = Math.round(amountOf(capital) + amountOf(own));
        // Switching the capital off clears the sums and triggers this rule too. Without the check
        // it would write 0 into the down payment that was just cleared.
        if (capital_field.selectedItemIsTrue) initial_payment_field.store.setValue(String(sum));
      },
    );
    // Each evaluation returns a new array, so shallow comparison is needed to skip runs in which
    // no number changed.
    reaction(
      () => [this.credit_sum, this.rate_after_all_discounts, this.loan_term_years] as const,
      ([credit, rate, years]) => {
        // Below the minimum term the last payment stays, as 0 months would mean a division by
        // zero. An empty term is `NaN` and passes this test, which makes the payment text empty.
        if (!(years < EXTREME_VALUES.loan_term_years_min))
          this.setMonthlyPayment(annuity(credit, rate, years));
      },
      { equals: comparer.shallow },
    );
  }

  private takeDiscountsAndPayment({ availableDiscounts, monthly_payment }: MortgageProgramCalculateModel) {
    this.availableDiscounts = availableDiscounts.map((discount) => discount.getClone());
    this.monthly_payment = monthly_payment;
  }

  private get termError(): string | undefined {
    const years = this.loan_term_years;
    const { max_loan_term_years: max } = this.programme;
    const { loan_term_years_min: min } = EXTREME_VALUES;
    // This check must come first: comparisons with `NaN` are false, so an empty term would pass
    // the others.
    if (Number.isNaN(years)) return NO_NUMBER;
    if (max !== undefined && years > max) return `Срок кредита должен быть меньше ${max}`;
    return years < min ? `Срок кредита должен быть больше ${min - 1}` : undefined;
  }

  private get pvError(): string | undefined {
    const { initial_payment: pv, total_sum, min_pv } = this;
    const { max_initial_payment: max } = this.programme;
    if (Number.isNaN(pv)) return NO_NUMBER;
    // The programme's limit is tested before the price, so 7,000,000 reports a limit of 6,000,000
    // even when the price is 5,000,000.
    if (max !== undefined && pv > max)
      return `ПВ должен быть меньше максимальной суммы по кредиту ${roubles(max)}`;
    if (pv > total_sum) return `ПВ не может превышать стоимости недвижимости ${roubles(total_sum)}`;
    return min_pv !== undefined && pv < min_pv ? `ПВ должен быть не меньше ${roubles(min_pv)}` : undefined;
  }

  /** Without own funds, or with a down payment of 0, there is no share to check. */
  private get ownFundsError(): string | undefined {
    const { max_self_money_mat_rate: least } = this.programme;
    // 100,000 of 1,100,000 is about 9.1%, too little for a limit of 20. An empty field gives
    // `NaN`, which is not below the limit.
    const share = (typedNumber(this.fields.self_money_field) / this.initial_payment) * 100;
    return share < least ? `Сумма собственных средств должна быть не меньше ${least}%` : undefined;
  }
}

/** Sets the error again after typing has cleared it. */
const keepMarked = (field: AbstractFieldNumberFormController, message: () => string | undefined) =>
  autorun(() => {
    // Reading the error makes the rule run again when it is cleared. The comparison stops the rule
    // from repeating after its own change.
    if (field.error.value !== message()) field.setError(message());
  });
