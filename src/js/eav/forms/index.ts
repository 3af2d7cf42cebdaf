export { finishTyping } from '@/platform/keyboard';
export { BlockForFormsStore, numberedBlocks } from './blocks/BlockForFormsStore';
export {
  type BlocksOfFieldsProps,
  BlocksOfFieldsStore,
  type FormListRef,
  type TemplateBlocks,
} from './blocks/BlocksOfFieldsStore';
export { getChangedFields } from './blocks/changes';
export { type BlockRecord, DefaultBlocksOfFieldsStore } from './blocks/DefaultBlocksOfFieldsStore';
export type { FieldErrors } from './blocks/errors';
export { FormChanges } from './blocks/FormChanges';
export { FormSave, leftOutText } from './blocks/FormSave';
export { type NarrowedBlock, narrowBlocks } from './blocks/narrowBlocks';
export { textsOf } from './blocks/refusal';
export { StepBlockForFormsStore, type StepBlockView } from './blocks/StepBlockForFormsStore';
export { offsetOfFirst } from './blocks/scrollOffset';
export { cardConvertToSectionsFormController } from './config/cardConvertToSectionsFormController';
export { convertOptionToRelationItem } from './config/choiceSections';
export {
  makeControllerFieldsMapFromCardModel,
  makeControllerFieldsMapFromInitData,
  makeFieldsBlocks,
} from './config/configuredBlocks';
export { convertFieldToFormController } from './config/convertFieldToFormController';
export { creationConverterToSectionsFormController } from './config/creationConverterToSectionsFormController';
export { getDefaultPropsForConverter } from './config/getDefaultPropsForConverter';
export { numberInputProps } from './config/numberInputProps';
export {
  addItemToSection,
  getChipSortFieldsObjectFromConfig,
  getSortedSectionsFromSortedSections,
  getSortFieldsObjectFromConfig,
  getUniqueFieldsFromTemplate,
  type SectionList,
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
} from './config/types';
export { AbstractCompositionCustomForm } from './controllers/AbstractCompositionCustomForm';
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
  readDateRange,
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
  type RelationRecord,
} from './controllers/AbstractFieldRelationFormController';
export { AbstractFieldStatusFormController } from './controllers/AbstractFieldStatusFormController';
export { AbstractFieldTextFormController } from './controllers/AbstractFieldTextFormController';
export { AbstractFilterFieldPhoneFormController } from './controllers/AbstractFilterFieldPhoneFormController';
export {
  AbstractFilterFormController,
  type FieldError,
  type FieldLayout,
  type SortField,
} from './controllers/AbstractFilterFormController';
export { type ChoiceItem, choiceKey } from './controllers/choice';
export { OthersChanges } from './controllers/OthersChanges';
export { ownField } from './controllers/ownField';
export { type RelationField, relationItemProps } from './controllers/relationItemProps';
export {
  SelectionFormController,
  type SelectionFormProps,
  type SelectionKind,
} from './controllers/SelectionFormController';
export { entityList, type FieldEntities, type FieldEntity } from './entity';
export { type FieldViewName, type FieldViewProps, fieldView, registerFieldViews } from './fieldViews';
export {
  type DigitsOf,
  type FieldAppearance,
  type FieldClear,
  type FieldOptions,
  type FormOptions,
  type FormProps,
  StructureType,
} from './formProps';
export { AbstractTextInputWithModelModel } from './inputs/AbstractTextInputWithModelModel';
export { CurrencyInputModel } from './inputs/CurrencyInputModel';
export { IntegerInputModel } from './inputs/IntegerInputModel';
export { PhoneInputModel } from './inputs/PhoneInputModel';
export { TextFieldWithModelStore } from './inputs/TextFieldWithModelStore';
export { DateTimeRangeStore, DateValue, FormDateTimeRangeStore } from './values/DateTimeRangeStore';
export { JsonItem } from './values/JsonItem';
export { MoneyValue } from './values/MoneyValue';
export { ObservableImage } from './values/ObservableImage';
export { type IPhoneValue, nationalDigits, PhoneValue, warnOfNumber } from './values/PhoneValue';
export { convertValueFromDateFieldToMoment } from './values/relativeDates';
export { TextFieldStore, TextValue } from './values/TextFieldStore';
export {
  convertLocationGeocodeUndergroundToUnderground,
  type IResultLocationByGeocode,
  type IUnderground,
  UndergroundStore,
} from './values/UndergroundStore';
