export { BlockForFormsStore, numberedBlocks } from './blocks/BlockForFormsStore';
export {
  type BlocksOfFieldsProps,
  BlocksOfFieldsStore,
  type FormListRef,
  type TemplateBlocks,
} from './blocks/BlocksOfFieldsStore';
export { finishTyping, getChangedFields } from './blocks/changes';
export { type BlockRecord, DefaultBlocksOfFieldsStore } from './blocks/DefaultBlocksOfFieldsStore';
export type { FieldErrorEntry, FieldErrors } from './blocks/errors';
export { FormChanges } from './blocks/FormChanges';
export { FormSave, type SaveResult } from './blocks/FormSave';
export { type NarrowedBlock, narrowBlocks } from './blocks/narrowBlocks';
export { showRefusal, textsOf } from './blocks/refusal';
export { StepBlockForFormsStore, type StepBlockView } from './blocks/StepBlockForFormsStore';
export { offsetOfFirst } from './blocks/scrollOffset';
export {
  type CardSections,
  cardConvertToSectionsFormController,
} from './config/cardConvertToSectionsFormController';
export { convertOptionToRelationItem } from './config/choiceSections';
export {
  makeControllerFieldsMapFromCardModel,
  makeControllerFieldsMapFromInitData,
  makeFieldsBlocks,
} from './config/configuredBlocks';
export {
  convertFieldToFormController,
  type FieldToControllerProps,
} from './config/convertFieldToFormController';
export { creationConverterToSectionsFormController } from './config/creationConverterToSectionsFormController';
export { getDefaultPropsForConverter } from './config/getDefaultPropsForConverter';
export {
  addItemToSection,
  getChipSortFieldsObjectFromConfig,
  getSortedSectionsFromSortedSections,
  getSortFieldsObjectFromConfig,
  getUniqueFieldsFromTemplate,
  type SectionList,
  type SortOptions,
} from './config/sections';
export type {
  BannerConfigItem,
  BlockConfig,
  BlockConfigItem,
  CardConfigItem,
  CompositionConfigItem,
  EavBlocksConfig,
  FieldConfigItem,
  FieldDefaultsConfig,
  FormGeneratorConfig,
  MultipleTemplatesConfig,
  SectionItems,
} from './config/types';
export {
  AbstractCompositionCustomForm,
  EAbstractCompositionCustomFormAppearanceType,
} from './controllers/AbstractCompositionCustomForm';
export {
  AbstractFieldAddressFormController,
  EFieldAddressSearchType,
} from './controllers/AbstractFieldAddressFormController';
export { AbstractFieldBooleanFormController } from './controllers/AbstractFieldBooleanFormController';
export {
  AbstractFieldCategoryFormController,
  categoryItems,
} from './controllers/AbstractFieldCategoryFormController';
export {
  AbstractFieldDateFormController,
  type IDateFieldValue,
} from './controllers/AbstractFieldDateFormController';
export { AbstractFieldDateWithTextValue } from './controllers/AbstractFieldDateWithTextValue';
export { AbstractFieldImageFormController } from './controllers/AbstractFieldImageFormController';
export { AbstractFieldJsonFormController } from './controllers/AbstractFieldJsonFormController';
export {
  AbstractFieldMoneyFormController,
  type NumberRange,
} from './controllers/AbstractFieldMoneyFormController';
export { AbstractFieldNumberFormController } from './controllers/AbstractFieldNumberFormController';
export { AbstractFieldPhoneFormController } from './controllers/AbstractFieldPhoneFormController';
export {
  AbstractFieldRelationFormController,
  ERelationSpecificOptionsString,
  type RelationNetworkProps,
  type RelationRecord,
} from './controllers/AbstractFieldRelationFormController';
export { AbstractFieldStatusFormController } from './controllers/AbstractFieldStatusFormController';
export { AbstractFieldTextFormController } from './controllers/AbstractFieldTextFormController';
export { AbstractFilterFieldPhoneFormController } from './controllers/AbstractFilterFieldPhoneFormController';
export {
  AbstractFilterFormController,
  type FieldError,
  type FieldLayout,
  type RowErrors,
  type SortField,
  type ValueStore,
} from './controllers/AbstractFilterFormController';
export { type ChoiceItem, choiceKey } from './controllers/choice';
export { ownField } from './controllers/ownField';
export { type RelationField, relationItemProps } from './controllers/relationItemProps';
export {
  SelectionFormController,
  type SelectionFormProps,
  type SelectionKind,
} from './controllers/SelectionFormController';
export { entityList, type FieldEntities, type FieldEntity } from './entity';
export {
  type FieldViewName,
  type FieldViewProps,
  type FieldViews,
  fieldView,
  registerFieldViews,
} from './fieldViews';
export {
  type FieldAppearance,
  type FieldClear,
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
