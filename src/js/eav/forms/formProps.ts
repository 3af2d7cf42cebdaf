import type { ComponentType } from 'react';
import type { StyleProp, TextInputProps, TextStyle, ViewStyle } from 'react-native';
import type { IconName } from '@/base/icons';
import type { EavFieldType, FieldConfig, FieldExtra, FilterStructure, TemplateRecord } from '@/eav/model';
import type { NumberTextInputProps } from '@/services/sheets';

export const StructureType = {
  StructureTerm: 'term',
  StructureTerms: 'terms',
  StructureRange: 'range',
} as const satisfies Record<string, FilterStructure>;

/** The link that empties a field. */
export interface FieldClear {
  /** By default "Очистить". */
  text?: string;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

export interface FieldTitle {
  text?: string;
  style?: StyleProp<TextStyle>;
}

/** Selects the typed digits for the mask. "" stands for all of them; with undefined the text is refused. */
export type DigitsOf = (text: string) => string | undefined;

/** How views show a field. Controllers only pass most of it on. */
export interface FieldAppearance {
  /** Shown while nothing is chosen. */
  placeholder?: string;
  header?: { title?: FieldTitle; clear?: FieldClear };
  alwaysShowHeader?: boolean;
  alwaysHideHeader?: boolean;
  hint?: string;
  size?: string;
  horizontal?: boolean;
  /** How many options of a step are in a row; by default two. */
  numColumns?: number;
  separator?: boolean;
  iconName?: IconName;
  iconColor?: string;
  containerStyle?: StyleProp<ViewStyle>;
  valueStyle?: StyleProp<TextStyle>;
  itemsSeparatorStyle?: StyleProp<ViewStyle>;
  numberTextInputProps?: NumberTextInputProps;
  textInputProps?: TextInputProps;
  /** Overrides all other settings of the input. A "0" in the mask stands for a digit. */
  textInputMaskProps?: TextInputProps & { mask?: string; digitsOf?: DigitsOf };
  /** A button of the field, drawn with `ItemData` as its `data`. */
  InformationModal?: { ItemComponent: ComponentType<{ data: never }>; ItemData: unknown };
  /** Gives the title of a related record, as `getSubtitle` gives its second line. */
  getTitle?: (record: never) => string | null | undefined;
  getSubtitle?: (record: never) => string | null | undefined;
}

export interface FieldOptions {
  /** The field's key in values, filters and bodies. */
  external_id: string;
  structure_type: FilterStructure | '';
  /** -1 when the template has none. */
  extended_field_id: number;
  field_id: number;
  label: string;
  application_name: string;
  asReference?: boolean;
  /** Absent counts as true. */
  clearErrorOnBlur?: boolean;
  /** Leaves the field out of create and update bodies. */
  excludeInCreate?: boolean;
  /** Leaves the field out of filter entries and the saved view state. */
  excludeInFilter?: boolean;
  needToDownloadNewItems?: boolean;
  SearchType?: string;
}

export interface FormOptions {
  /** "datetime" makes the step of a date field ask for the time as well. */
  type: EavFieldType | 'custom' | 'datetime';
  multiple: boolean;
  required: boolean;
  /** Whether the template requires the field, even if the page has changed that. */
  requiredFromTemplate: boolean;
  editable: boolean;
  /** Pickers of a required field refuse to apply an empty choice. */
  needToCheckBeforeEditRequiredBeforeUpdate: boolean;
  facadeApplication?: string;
}

/** What every controller is built from. */
export interface FormProps {
  key: string;
  appearance: FieldAppearance;
  fieldOptions: FieldOptions;
  formOptions: FormOptions;
  extraOptions: FieldExtra | null;
  originalConfig: FieldConfig | null;
  newItemsProps?: unknown;
  specificOptions?: { subtitle_external_id?: string };
  template?: Pick<TemplateRecord, 'application'>;
}

/** The settings of a controller that no template describes. */
export interface CustomFormProps {
  key: string;
  appearance?: FieldAppearance;
  fieldOptions?: Partial<FieldOptions>;
  formOptions?: Partial<FormOptions>;
  template?: FormProps['template'];
}

export const customFormProps = ({
  key,
  appearance,
  fieldOptions,
  formOptions,
  template,
}: CustomFormProps): FormProps => ({
  key,
  template,
  extraOptions: null,
  originalConfig: null,
  appearance: {
    placeholder: 'Не заполнено',
    ...appearance,
    header: { ...appearance?.header, title: { text: 'ПУСТОЙ ХЕДЕР', ...appearance?.header?.title } },
  },
  fieldOptions: {
    external_id: key,
    application_name: '',
    label: '',
    structure_type: '',
    extended_field_id: 0,
    field_id: 0,
    excludeInCreate: false,
    ...fieldOptions,
  },
  formOptions: {
    required: false,
    requiredFromTemplate: false,
    multiple: false,
    editable: true,
    needToCheckBeforeEditRequiredBeforeUpdate: false,
    type: 'custom',
    ...formOptions,
  },
});
