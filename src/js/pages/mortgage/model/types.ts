import type { ChoiceItem } from '@/eav/forms';
import type { FieldRecord } from '@/eav/model';

export type DictionaryItem = Partial<ChoiceItem>;

type DictionaryName =
  | 'loan_type'
  | 'lending_program'
  | 'property_type'
  | 'seller_type'
  | 'employment_type'
  | 'proof_of_income'
  | 'marital_status'
  | 'citizenship';

export type Dictionaries = Partial<Record<DictionaryName, DictionaryItem[] | null>>;

/** The calculator's form as it is sent. Amounts are texts. Empty sums of the capital are left out. */
export interface PreCalculatePayload {
  property_type_id?: number;
  property_price?: string;
  initial_payment?: string;
  use_maternal_capital?: true;
  own_funds?: string;
  maternal_capital_sum?: string;
  employment_type?: ChoiceItem['id'];
  proof_of_income?: ChoiceItem['id'];
  [other: string]: unknown;
}

export type ProgrammeField = Pick<FieldRecord, 'external_id' | 'values'> & { label?: string };

/** One offer as the platform has computed it. */
export interface CalculateItem {
  mortgage_program: { data: { fields: ProgrammeField[] } };
  credit_sum: number;
  initial_payment: number;
  loan_term_years: number;
  monthly_payment: number;
  rate_in_percent_after_discounts: number;
  applied_ratios?: string[] | null;
}

/** Maps the ids of the dictionaries to the codes that the rules use. */
export interface TypeMaps {
  employmentTypeMap: ReadonlyMap<unknown, string | undefined>;
  proof_of_income_Map: ReadonlyMap<unknown, string | undefined>;
}

/** The choices in the calculator as texts for the broker. */
export interface PreCalculateMetaInfo {
  cityName: string;
  propertyTypeName: string;
  sellerTypeName: string;
  loanTypeName: string;
  employmentTypeName: string;
  proofOfIncomeName: string;
  maritalStatusName: string;
  citizenshipName: string;
}
