/** The calculator's fields, and the keys of what it sends. */
export enum EMortgageCalculatorFields {
  loanType = 'loan_type',
  lendingProgram = 'lending_program_id',
  propertyType = 'property_type_id',
  propertyPrice = 'property_price',
  sellerType = 'seller_type_id',
  propertyLocation = 'property_location',
  loanTermYears = 'loan_term_years',
  initialPayment = 'initial_payment',
  useMaternalCapital = 'use_maternal_capital',
  maternalCapitalSum = 'maternal_capital_sum',
  ownFunds = 'own_funds',
  employmentType = 'employment_type',
  proofOfIncome = 'proof_of_income',
  clientAge = 'client_age',
  maritalStatus = 'marital_status',
  citizenship = 'citizenship',
}

/**
 * The value 9 is absent, so a range check does not prove that an id is a member.
 */
export enum EMPPropertyTypeIds {
  purpose_flat = 1,
  purpose_room = 2,
  purpose_apartments = 3,
  purpose_country_house = 4,
  purpose_townhouse_block = 5,
  purpose_townhouse_land = 6,
  purpose_garage = 7,
  purpose_commercial = 8,
  purpose_build_house = 10,
  purpose_build_house_comp = 11,
  purpose_ready_house = 12,
  purpose_plot_of_land = 13,
}

/**
 * These values are the keys of `MIN_PV_BY_EMPLOYMENT`. A kind that is added here but not there
 * gets no minimum down payment.
 */
export enum EEmploymentType {
  NotEmployed = 'NOT_EMPLOYED',
  Hiring = 'HIRING',
  Business = 'BUSINESS',
  SelfEmployed = 'SELF_EMPLOYED',
  IndividualEntrepreneur = 'INDIVIDUAL_ENTREPRENEUR',
}

/**
 * The minimum down payment is looked up by these values, with a suffix when maternal capital is
 * used.
 */
export enum EProofOffIncome {
  WithoutProof = 'WITHOUT_PROOF',
  ProofByFullPackageOfDocument = 'PROOF_BY_FULL_PACKAGE_OF_DOCUMENT',
}

/** Fields of a bank's programme. */
export enum MortgageProgramFieldsConstants {
  program = 'program',
  bank = 'bank',
  base_interest_rate = 'base_interest_rate',
  age_credit = 'age_credit',
  sum_credit = 'sum_credit',
  maternal_capital_available = 'maternal_capital_available',
  self_money_mat_rate = 'self_money_mat_rate',
  /**
   * Also searched for among an offer's applied ratios; the percentage points are in the next
   * field.
   */
  sum_credit_over = 'sum_credit_over',
  sum_credit_over_rate = 'sum_credit_over_rate',
  full_package_mat_pv = 'full_package_mat_pv',
  full_package_pv = 'full_package_pv',
  two_doc_pv = 'two_doc_pv',
  two_doc_mat_pv = 'two_doc_mat_pv',
  ip_ooo_full_package_pv = 'ip_ooo_full_package_pv',
  two_doc_ip_ooo_pv = 'two_doc_ip_ooo_pv',
  self_pv = 'self_pv',
}

/** Discounts that the client can accept or refuse. */
export const MORTGAGE_PROGRAM_AVAILABLE_DISCOUNTS: ReadonlySet<string> = new Set([
  'preference_zemlar',
  'electronic_registration',
  'object_dom_click',
  'confirm_szi_pfr',
  'payroll_project',
  'current_bank_deposit',
  'title_insurance',
  'life_insurance',
  'priority_employer',
]);

/** Discounts for a down payment (PV) above this percent of the price. */
export const PV_DISCOUNT_MAP: ReadonlyMap<string, number> = new Map(
  [10, 15, 20, 25, 30, 35, 40, 45, 50].map((percent) => [`pv_${percent}_percent`, percent]),
);

/**
 * The maximum term applies when a programme has the field for it but no readable number. Without
 * that field there is no upper limit. The minimum term itself is allowed.
 */
export const EXTREME_VALUES = {
  loan_term_years_max: 35,
  loan_term_years_min: 1,
  /** The least down payment in percent, where a programme names none. */
  initial_payment_min: 10,
} as const;

/**
 * Both the maps below and the lookup in `minPvPercent` build their keys here, so the two cannot
 * differ: `WITHOUT_PROOF` becomes `WITHOUT_PROOF_WITH_MAT`.
 */
export const MIN_PV_WITH_MAT_CAPITAL = (code: string) => `${code}_WITH_MAT`;

/**
 * From a proof of income, with or without the suffix, to the id of a programme's field.
 */
type MinPvMap = ReadonlyMap<string, string>;

/** Maps the proof of income to the programme's field with the least down payment. */
const createMinPVMap = (full: string, fullMat: string, twoDocs: string, twoDocsMat: string): MinPvMap =>
  new Map([
    [EProofOffIncome.ProofByFullPackageOfDocument, full],
    [MIN_PV_WITH_MAT_CAPITAL(EProofOffIncome.ProofByFullPackageOfDocument), fullMat],
    [EProofOffIncome.WithoutProof, twoDocs],
    [MIN_PV_WITH_MAT_CAPITAL(EProofOffIncome.WithoutProof), twoDocsMat],
  ]);

/**
 * For example, a hired client without proof who uses maternal capital is led to `two_doc_mat_pv`.
 */
const INDIVIDUAL_MIN_PV = createMinPVMap(
  'full_package_pv',
  'full_package_mat_pv',
  'two_doc_pv',
  'two_doc_mat_pv',
);
/**
 * The order of the arguments matters: all four are plain strings, so the compiler would not notice
 * a swap. The ids follow no single pattern and are therefore written out.
 */
const BUSINESS_MIN_PV = createMinPVMap(
  'ip_ooo_full_package_pv',
  'ip_ooo_full_package_mat_pv',
  'two_doc_ip_ooo_pv',
  'ip_ooo_two_doc_mat_pv',
);
const SELF_MIN_PV = createMinPVMap(
  'self_employed_full_package_pv',
  'self_employed_full_package_mat_pv',
  'self_employed_two_doc_pv',
  'self_employed_two_doc_mat_pv',
);

/**
 * The key type admits undefined, so an employment that could not be resolved can be looked up
 * directly. It finds no map, and `minPvPercent` then returns undefined, which means no minimum.
 */
export const MIN_PV_BY_EMPLOYMENT: ReadonlyMap<string | undefined, MinPvMap> = new Map([
  [EEmploymentType.NotEmployed, INDIVIDUAL_MIN_PV],
  [EEmploymentType.Hiring, INDIVIDUAL_MIN_PV],
  [EEmploymentType.IndividualEntrepreneur, BUSINESS_MIN_PV],
  [EEmploymentType.Business, BUSINESS_MIN_PV],
  [EEmploymentType.SelfEmployed, SELF_MIN_PV],
]);
