export { EAVFieldsWithValues } from './EAVFieldsWithValues';
export { EAVInitApplicationData } from './EAVInitApplicationData';
export { EavInitService } from './EavInitService';
export { EavModel, type RelationGroup } from './EavModel';
export { EavTemplate } from './EavTemplate';
export { chosenId, mainValue, valuesOf } from './fields';
export { range, terms } from './filterEntries';
export {
  fieldText,
  formatEavField,
  formatEavFieldWithField,
  formatEavFieldWithValues,
} from './formatEavField';
export { EmptyMarker, getAllMarkersForFilter, getMarkersForFilter, type Marker } from './markers';
export { readEach, readRelationValue } from './read';
export {
  defaultStatusColorGradient,
  EStatusColorGradient,
  type Gradient,
  mapStatusColorGradient,
  Status,
  type StatusRecord,
} from './Status';
export {
  type ApplicationReference,
  type Currency,
  type EavFieldType,
  type EavRecord,
  EavRight,
  type FieldConfig,
  type FieldExtra,
  type FieldOption,
  type FieldRecord,
  type FieldSettings,
  type FilterEntry,
  type FilterStructure,
  type InitData,
  type PhoneCode,
  type RelationValue,
  type Station,
  type TemplateRecord,
  type ValueItems,
} from './types';
export { useEavInit } from './useEavInit';
