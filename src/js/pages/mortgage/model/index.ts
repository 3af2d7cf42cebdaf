export { EEmploymentType, EMortgageCalculatorFields, EMPPropertyTypeIds, EProofOffIncome } from './constants';
export { amountOf, capitalGroup } from './fields';
export { MortgageProgramCalculateModel } from './MortgageProgramCalculateModel';
export { MortgageProgramDiscountModel } from './MortgageProgramDiscountModel';
export type { PvDiscount } from './programme';
export {
  EavFetchDictionariesNL,
  ESortType,
  MortgageProgramPreCalculate,
  MortgageProgramPreCalculateWithSelectionModel,
  readOffers,
} from './requests';
export type {
  Dictionaries,
  DictionaryItem,
  PreCalculateMetaInfo,
  PreCalculatePayload,
  TypeMaps,
} from './types';
