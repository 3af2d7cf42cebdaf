export const MortgageLeadAlias = 'mortgage-lead';

/** What the calculator fills in when it makes a lead. */
export enum EMortgageLeadFields {
  client = 'client',
  broker = 'broker',
  note = 'note',
  credit_type = 'credit_type',
  price_object = 'price_object',
  size_credit = 'size_credit',
  category_realty = 'category_realty',
  /** Not a field, but the relation alias in the value of "category_realty". */
  category_object = 'category_object',
  lead_on_customer = 'lead_on_customer',
  agent_by_customer = 'agent_by_customer',
}

/** The kinds of property for which banks lend, with the ids of the categories of realty. */
export enum EMLCategoryRealtyIds {
  flat = 1,
  room = 2,
  house = 3,
  land = 5,
  commercial = 8,
  garage = 9,
}

/** Codes by which the options of "credit_type" are known, whatever their ids. */
export enum EMlCreditTypeCodes {
  ipoteka = 'e109056b-9c63-4328-8ab6-836d5dc54a54',
}

/** The two ways in which the list of leads starts a mortgage. */
export enum EActionCreationMortgage {
  MortgageLead = 'MortgageLead',
  MortgageCalculator = 'MortgageCalculator',
}
