import { mainValue } from '@/eav/model';
import {
  EXTREME_VALUES,
  MortgageProgramFieldsConstants as Field,
  MIN_PV_BY_EMPLOYMENT,
  MIN_PV_WITH_MAT_CAPITAL,
  MORTGAGE_PROGRAM_AVAILABLE_DISCOUNTS,
  PV_DISCOUNT_MAP,
} from './constants';
import type { CalculateItem, ProgrammeField } from './types';

export interface PvDiscount {
  key: string;
  label: string;
  percent: number;
  /** Percentage points off the rate. */
  rate: number;
  /** The down payment that must be exceeded, in roubles. */
  calculated_value_from_total_sum: number;
}

function numberOf(field: ProgrammeField | undefined): number | undefined {
  const number = Number.parseFloat(String(mainValue(field)?.value));
  return Number.isNaN(number) ? undefined : number;
}

/** The data of a bank's programme for a property of this price. */
export function initByFields({ data: { fields } }: CalculateItem['mortgage_program'], total_sum: number) {
  const byId = new Map(fields.map((field) => [field.external_id, field]));
  const number = (id: string) => numberOf(byId.get(id));

  const pv_discounts = fields.flatMap(({ external_id: key }): PvDiscount | [] => {
    const percent = PV_DISCOUNT_MAP.get(key);
    if (percent === undefined) return [];
    const calculated_value_from_total_sum = (total_sum * percent) / 100;
    return {
      key,
      label: `${percent}%, ПВ`,
      percent,
      rate: number(key) ?? 0,
      calculated_value_from_total_sum,
    };
  });
  return {
    title: byId.has(Field.bank)
      ? (mainValue<'relation'>(byId.get(Field.bank))?.value?.title ?? 'Без банка')
      : undefined,
    subtitle: mainValue<'category'>(byId.get(Field.program))?.text,
    base_interest_rate: number(Field.base_interest_rate) ?? 0,
    max_loan_term_years: byId.has(Field.age_credit)
      ? (number(Field.age_credit) ?? EXTREME_VALUES.loan_term_years_max)
      : undefined,
    /** The largest credit of the programme, although it is compared with the down payment. */
    max_initial_payment: number(Field.sum_credit),
    maternal_capital_available: Boolean(
      mainValue<'boolean'>(byId.get(Field.maternal_capital_available))?.value,
    ),
    /** The least share of own funds in a down payment with maternal capital, in percent. */
    max_self_money_mat_rate: number(Field.self_money_mat_rate) ?? 0,
    sum_credit_over_rate: number(Field.sum_credit_over_rate) ?? 0,
    discounts: fields.flatMap(({ external_id: key, label = '' }) => {
      const value = MORTGAGE_PROGRAM_AVAILABLE_DISCOUNTS.has(key) && number(key);
      return value ? { key, title: label, value } : [];
    }),
    /** The highest threshold first. */
    pv_discounts: pv_discounts.sort((a, b) => b.percent - a.percent),
    fields_obj_for_min_pv: byId,
  };
}

export type Programme = ReturnType<typeof initByFields>;

export const findPvDiscount = (props: { initial_payment: number; pvDiscounts: readonly PvDiscount[] }) =>
  props.pvDiscounts.find((discount) => discount.calculated_value_from_total_sum < props.initial_payment);

interface Client {
  employment: string | undefined;
  proof: string | undefined;
  withCapital: boolean;
}

/** The least down payment in percent of the credit. Undefined for an unknown kind of employment. */
export function minPvPercent(
  programme: Programme,
  { employment, proof, withCapital }: Client,
): number | undefined {
  if (!proof) return EXTREME_VALUES.initial_payment_min;
  const keys = MIN_PV_BY_EMPLOYMENT.get(employment);
  if (!keys) return undefined;
  const key = keys.get(withCapital ? MIN_PV_WITH_MAT_CAPITAL(proof) : proof) ?? '';
  return numberOf(programme.fields_obj_for_min_pv.get(key)) ?? EXTREME_VALUES.initial_payment_min;
}

/** The equal monthly payment that pays a credit off, at a yearly rate in percent. */
export function annuity(credit: number, rate: number, years: number): number {
  const months = 12 * years;
  const monthly = rate / 1200;
  return monthly === 0 ? credit / months : (credit * monthly) / (1 - (1 + monthly) ** -months);
}
