import type { ItemsSection } from '@/components/selection';
import { type ChoiceItem, type IPhoneValue, PhoneValue, readDateRange } from '@/eav/forms';
import { type FieldOption, type FieldSettings, getMarkersForFilter } from '@/eav/model';
import {
  type AutocompleteHit,
  getDefaultFilterSpecialItems,
  getFilterUserSpecialItems,
  getStatusFilterSpecialItems,
  type SpecialItem,
  SpecialItems,
} from '@/eav/relations';
import type { FilterChoice, FilterKind, FilterStoreProps, RelationFilterRecord } from './fieldKinds';
import { restoreAddress } from './savedAddress';
import { membersOf, type SavedField } from './savedFilter';

export interface FilterFieldInputs {
  settings: FieldSettings;
  /** The options that the page adds to all pickers, and to this field's picker. */
  defaultSections: ItemsSection<SpecialItem>[];
  specialSections: ItemsSection<SpecialItem>[];
  saved: SavedField;
  isRange: boolean;
  timezone: string;
}

const special = (value: unknown): SpecialItem | undefined =>
  (SpecialItems as Record<string, SpecialItem>)[String(membersOf(value).special)];

/** The key of a saved value or an item: the name of a special value, or the id. */
const keyOf = (id: unknown) => String(membersOf(id).special ?? id);

/** The items for the saved values, in the order of the options. */
function chosenByKey(sections: ItemsSection<ChoiceItem>[], { values }: SavedField): FilterChoice<ChoiceItem> {
  const keys = new Set(values.map(keyOf));
  const selectedItems = sections.flatMap(({ data }) => data.filter(({ id }) => keys.has(keyOf(id))));
  return { sections, selectedItems };
}

export const facadeOf = (settings: FieldSettings | undefined) =>
  settings?.reference_able_types?.[0]?.facade_application;

function relationSections(inputs: FilterFieldInputs): ItemsSection<RelationFilterRecord>[] {
  const { options, reference_able_types = [] } = inputs.settings;
  const sections: ItemsSection<RelationFilterRecord>[] = [];
  if (reference_able_types.some(({ facade_application }) => facade_application === 'users')) {
    const data = getFilterUserSpecialItems();
    sections.push({ key: 'special_users', title: 'Специальные значения', needSeparator: true, data });
  }
  if (options) sections.push({ key: 'static_items', needSeparator: true, data: options });
  return [...sections, ...inputs.defaultSections, ...inputs.specialSections];
}

/** The record of a saved value. The settings contain whole records, but only ids for some types. */
function savedRecord(value: unknown, { viewState }: SavedField): AutocompleteHit | undefined {
  const { id, type } = membersOf(value);
  const known = membersOf(viewState).value;
  const record = Array.isArray(known)
    ? known.find((item) => String(membersOf(item).id ?? item) === String(id))
    : undefined;
  const hit = { type, ...membersOf(record), id } as AutocompleteHit;
  return id === undefined || !(hit.type || hit.facade_alias) ? undefined : { ...hit, title: hit.title ?? '' };
}

function relation(inputs: FilterFieldInputs): FilterStoreProps['relation'] {
  const { saved, settings } = inputs;
  const read = (value: unknown): RelationFilterRecord | undefined => {
    if (typeof membersOf(value).special === 'string') return special(value);
    if (!settings.options) return savedRecord(value, saved);
    return settings.options.find(({ id }) => String(id) === String(membersOf(value).id));
  };
  const { invert } = membersOf(saved.viewState) as { invert?: boolean };
  return {
    sections: relationSections(inputs),
    selectedItems: saved.values.flatMap((value) => read(value) ?? []),
    invert,
  };
}

function boolean({ settings, defaultSections, saved }: FilterFieldInputs): FilterChoice<ChoiceItem> {
  const options = [...(settings.options ?? [])].reverse();
  const read = (value: unknown): FieldOption | SpecialItem | undefined =>
    special(value) ?? options.find(({ id }) => id === value);
  return {
    sections: [{ key: 'static_items', data: options }, ...defaultSections],
    selectedItems: saved.values.flatMap((value) => read(value) ?? []),
  };
}

function date({ saved, timezone }: FilterFieldInputs): FilterStoreProps['date'] {
  return { saved, ...readDateRange(membersOf(saved.values[0]), timezone) };
}

const asText = (value: unknown) => (value === null || value === undefined ? '' : String(value));

/** Creates the initial data of each kind of field from the template and the saved settings. */
export const storeProps: { [K in FilterKind]: (inputs: FilterFieldInputs) => FilterStoreProps[K] } = {
  marker: ({ saved }) =>
    chosenByKey(
      [
        { key: 'special_marker', data: getMarkersForFilter() as ChoiceItem[] },
        { key: 'special_default', data: getDefaultFilterSpecialItems() },
      ],
      saved,
    ),
  address: ({ saved }) => {
    const { place } = restoreAddress(saved);
    return { sections: [], selectedItems: place ? [place] : [] };
  },
  relation,
  category: ({ settings, defaultSections, specialSections, saved }) => {
    const data = (settings.list ?? settings.options ?? []) as ChoiceItem[];
    const items = { key: 'items', needSeparator: true, data };
    return chosenByKey([items, ...defaultSections, ...specialSections], saved);
  },
  status: ({ settings, saved }) =>
    chosenByKey(
      [
        { key: 'static_items', data: (settings.list ?? []) as ChoiceItem[] },
        { key: 'special', data: getStatusFilterSpecialItems() },
      ],
      saved,
    ),
  date,
  boolean,
  text: ({ saved: { values } }) => {
    const [first] = values;
    return { value: typeof first === 'string' ? first : asText(membersOf(first).value) };
  },
  number: ({ saved: { values }, isRange }) => {
    if (!isRange) return { from: asText(values[0]), to: '' };
    const { from, to } = membersOf(values[0]);
    return { from: asText(from), to: asText(to) };
  },
  phone: ({ saved: { viewState } }) => ({
    sections: [],
    selectedItems: Array.isArray(viewState) ? (viewState as IPhoneValue[]) : [PhoneValue.defaultIPhoneProps],
  }),
};
