import { MortgageProgramCalculateModel } from './MortgageProgramCalculateModel';
import type { CalculateItem, PreCalculatePayload } from './types';

interface Sample extends Partial<CalculateItem> {
  /** The programme's values by field. */
  programme?: Record<string, unknown>;
  payload?: PreCalculatePayload;
}

/** For tests and stories: 4 000 000 lent on a price of 5 000 000, for 20 years at 18 %. */
export const anOffer = ({ programme, payload, ...item }: Sample = {}) =>
  MortgageProgramCalculateModel.fromCalculateItem({
    employmentTypeMap: new Map([
      [1, 'HIRING'],
      [2, 'BUSINESS'],
      [3, 'SELF_EMPLOYED'],
      [4, 'PENSIONER'],
    ]),
    proof_of_income_Map: new Map([
      [1, 'PROOF_BY_FULL_PACKAGE_OF_DOCUMENT'],
      [2, 'WITHOUT_PROOF'],
      [3, 'BY_WORD'],
    ]),
    precalculatePayload: { employment_type: 1, proof_of_income: 1, ...payload },
    calculateItem: {
      credit_sum: 4_000_000,
      initial_payment: 1_000_000,
      loan_term_years: 20,
      monthly_payment: 61_732.46,
      rate_in_percent_after_discounts: 18,
      ...item,
      mortgage_program: {
        data: {
          fields: Object.entries({ bank: { title: 'Причал' }, base_interest_rate: 18.5, ...programme }).map(
            ([external_id, value]) => ({ external_id, label: external_id, values: [{ value }] }),
          ),
        },
      },
    },
  });
