import type { StyleProp, TextStyle } from 'react-native';
import type { ItemsSection } from '@/components/selection';
import type { SpecialItem } from '@/eav/relations';
import type { EAbstractCompositionCustomFormAppearanceType } from '../controllers/AbstractCompositionCustomForm';
import type { AbstractFilterFormController } from '../controllers/AbstractFilterFormController';
import type { FieldViewName } from '../fieldViews';
import type { FieldAppearance, FieldOptions, FieldTitle, FormOptions, FormProps } from '../formProps';
import type { JsonItem } from '../values/JsonItem';

/** Choices that a page adds to the pickers of its fields, special items among them. */
export type SectionItems = ItemsSection<SpecialItem>;

/** A page's settings for one field. They override those of the template. */
export interface FieldConfigItem {
  type?: 'default';
  external_id: string;
  component?: FieldViewName;
  appearance?: FieldAppearance;
  formOptions?: Partial<FormOptions>;
  fieldOptions?: Partial<FieldOptions>;
  /** More sections for the picker of a relation field. */
  special_items?: SectionItems[];
  newItemsProps?: FormProps['newItemsProps'];
  specificOptions?: FormProps['specificOptions'];
  /** How a json field reads its values. */
  parseValue?: (value: unknown) => JsonItem;
}

/** Fields shown together under one title, in a view of their own. */
export interface CompositionConfigItem {
  type: 'composition';
  /** The group's own key: no field of the template. */
  external_id: string;
  fields: Pick<FieldConfigItem, 'external_id' | 'component' | 'appearance'>[];
  component?: FieldViewName;
  title?: FieldTitle;
  iconName?: FieldAppearance['iconName'];
  iconColor?: string;
  appearance?: Pick<FieldAppearance, 'itemsSeparatorStyle'>;
  initMapFields?: boolean;
  appearanceType?: `${EAbstractCompositionCustomFormAppearanceType}`;
}

export interface BannerConfigItem {
  fieldType: 'banner';
  /** The application whose record the banner creates. */
  alias: string;
  key: string;
  component?: FieldViewName;
}

export type CardConfigItem = FieldConfigItem | CompositionConfigItem | BannerConfigItem;

/** The defaults for a page's fields. With `check` the template decides; in `editableOptions` it means yes. */
export interface FieldDefaultsConfig {
  defaultSectionItems: SectionItems[];
  ForcedAppearance?: Pick<FieldAppearance, 'alwaysShowHeader' | 'placeholder'>;
  multipleOptions: { check: boolean; multiple?: boolean };
  requiredOptions: { check: boolean; required?: boolean };
  editableOptions: { check: boolean; editable?: boolean };
  textOptions: { checkRange: boolean; range: boolean };
  dateOptions: { range: boolean };
  needToCheckBeforeEditRequiredBeforeUpdate: boolean;
  specialSectionItems?: Record<string, SectionItems[]>;
  header?: { titleStyle?: StyleProp<TextStyle> };
  /** Money fields shown without a currency. */
  fieldsWithoutCurrency?: ReadonlySet<string>;
  /** Fields put on a creation form although the template marks them disabled. */
  fieldsWithoutCheckingDisabledProperty?: ReadonlySet<string>;
}

type ExternalIds = ReadonlySet<string>;

/** Which fields are visible for a deal type and a category; a pair's key is both ids joined by "&". */
export interface MultipleTemplatesConfig {
  always_visible_fields: ExternalIds;
  default_visible_fields: ExternalIds;
  type_deal_fields: ReadonlyMap<number, ExternalIds>;
  category_realty_fields: ReadonlyMap<number, ExternalIds>;
  type_deal_category_objects_fields: ReadonlyMap<string, ExternalIds>;
  type_deal_category_objects_template_id: ReadonlyMap<string, number>;
}

/** A form made of the template's fields: rows are its groups, in order. */
export interface FormGeneratorConfig extends FieldDefaultsConfig {
  searchType?: 'autocomplete' | 'search';
  fields: CardConfigItem[][];
  /** Filter fields shown as chips above a list. */
  chipFields?: Pick<FieldConfigItem, 'external_id'>[][];
  excludeFields?: ExternalIds;
  /** For a list without a filter screen: makes only the fields that its searches name. */
  onlyFiltered?: boolean;
  multipleConfig?: MultipleTemplatesConfig;
  /** Puts the template's other fields after the named ones. */
  includeFieldsWithoutMatchingInConfig?: boolean;
  /** Fields that the service information may show; all when absent. */
  serviceFields?: ExternalIds | ReadonlyMap<string, unknown>;
  templatesGroups?: ReadonlyMap<string | number, unknown>;
  /** Fields shown only to users who have the ability. */
  hideFieldsWithoutAbilities?: { field: string; ability: string }[];
  resultContactsSort?: unknown;
}

export type BlockConfigItem = FieldConfigItem | CompositionConfigItem;

/** One block of a form; `controller` makes its store. */
export interface BlockConfig<Store = unknown, View = unknown> {
  key: string;
  component?: View;
  controller: (props: { forms: AbstractFilterFormController[]; key: string; component?: View }) => Store;
  fields: BlockConfigItem[];
}

/** A form made of explicit blocks: the steps of a creation, or the groups of an edit page. */
export interface EavBlocksConfig<Store = unknown, View = unknown> extends FieldDefaultsConfig {
  /** The page's title while the form has one step. */
  title?: string;
  blocks: BlockConfig<Store, View>[];
}
