import type { FieldConfigItem, FieldViewName, FormGeneratorConfig } from '@/eav/forms';
import { getDefaultFilterSpecialItems } from '@/eav/relations';

/** The settings shared by the filters of all lists: several values, none of them required. */
export const filterOptions = {
  searchType: 'autocomplete',
  defaultSectionItems: [
    { key: 'special_default', needSeparator: true, data: getDefaultFilterSpecialItems() },
  ],
  multipleOptions: { check: false, multiple: true },
  requiredOptions: { check: false, required: false },
  editableOptions: { check: false, editable: true },
  textOptions: { checkRange: true, range: true },
  dateOptions: { range: true },
  needToCheckBeforeEditRequiredBeforeUpdate: false,
} satisfies Omit<FormGeneratorConfig, 'fields'>;

/** The groups of the filter screen: fields by their external ids, or as `shownAs` gives them. */
export const filterRows = (...rows: (string | FieldConfigItem)[][]): FieldConfigItem[][] =>
  rows.map((row) => row.map((item) => (typeof item === 'string' ? { external_id: item } : item)));

/** One row of chips above the list. */
export const chipRow = (...ids: string[]): FormGeneratorConfig['chipFields'] => [
  ids.map((external_id) => ({ external_id })),
];

const shownAs = (component: FieldViewName) => (external_id: string) => ({ external_id, component });

export const text = shownAs('StandartFilterTextComponent');
export const chips = shownAs('WrapSelectableChipsFilterRelationComponent');
export const relationChips = shownAs('WrapRelationChipsFilterRelationComponent');
export const categoryChips = shownAs('WrapSelectableChipsFilterCategoryComponent');
export const categoryRelationChips = shownAs('WrapRelationChipsFilterCategoryComponent');
