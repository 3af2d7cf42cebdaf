export type {
  BannerConfigItem,
  BlockConfig,
  BlockConfigItem,
  CardConfigItem,
  CompositionConfigItem,
  EavBlocksConfig,
  FieldConfigItem,
  FormGeneratorConfig,
  MultipleTemplatesConfig,
  SectionItems,
} from './config/types';
export {
  AbstractCompositionCustomForm,
  EAbstractCompositionCustomFormAppearanceType,
} from './controllers/AbstractCompositionCustomForm';
export {
  AbstractFilterFormController,
  type FieldError,
  type FieldLayout,
  type RowErrors,
  type SortField,
  type ValueStore,
} from './controllers/AbstractFilterFormController';
export type { FieldEntities, FieldEntity } from './entity';
export {
  type FieldViewName,
  type FieldViewProps,
  type FieldViews,
  fieldView,
  registerFieldViews,
} from './fieldViews';
export {
  type FieldAppearance,
  type FieldOptions,
  type FieldTitle,
  type FormOptions,
  type FormProps,
  StructureType,
} from './formProps';
export { AbstractTextInputWithModelModel } from './inputs/AbstractTextInputWithModelModel';
export { CurrencyInputModel } from './inputs/CurrencyInputModel';
export { IntegerInputModel } from './inputs/IntegerInputModel';
export { PhoneInputModel } from './inputs/PhoneInputModel';
export { TextFieldWithModelStore } from './inputs/TextFieldWithModelStore';
export {
  DateTimeRangeStore,
  DateValue,
  FormDateTimeRangeStore,
  type IDateValue,
} from './values/DateTimeRangeStore';
export { JsonItem } from './values/JsonItem';
export { type IMoneyValue, MoneyValue } from './values/MoneyValue';
export { ObservableImage } from './values/ObservableImage';
export { type IPhoneValue, type PhoneRowCode, PhoneValue } from './values/PhoneValue';
export { randomKey } from './values/randomKey';
export {
  convertValueFromDateFieldToMoment,
  ERelativeRange,
  getMomentDurationTypeFromRelativeRange,
  getRelativeRangeFromGroupByDate,
} from './values/relativeDates';
export { TextFieldStore, TextValue } from './values/TextFieldStore';
export {
  convertLocationGeocodeUndergroundToUnderground,
  convertStationToUnderground,
  convertTSearchUndergroundToIUnderground,
  type IGeocodeUnderground,
  type IResultLocationByGeocode,
  type IUnderground,
  UndergroundStore,
} from './values/UndergroundStore';
