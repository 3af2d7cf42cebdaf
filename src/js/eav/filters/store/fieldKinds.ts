import type { ItemsSection } from '@/components/selection';
import type {
  AbstractFilterFormController,
  ChoiceItem,
  FieldViewName,
  FormProps,
  IPhoneValue,
} from '@/eav/forms';
import type { FieldOption } from '@/eav/model';
import type { AutocompleteHit, SpecialItem } from '@/eav/relations';
import type { TimeRange } from '@/utils/time';
import type { AddressItem } from './addressItems';

export interface FilterChoice<T> {
  sections: ItemsSection<T>[];
  /** What the saved settings chose. */
  selectedItems: T[];
}

/** The title of a record is empty where the settings keep the bare reference; then the field looks it up. */
export type RelationFilterRecord = SpecialItem | FieldOption | AutocompleteHit;

/** What a filter field of each kind starts with. */
export interface FilterStoreProps {
  marker: FilterChoice<ChoiceItem>;
  address: FilterChoice<AddressItem>;
  relation: FilterChoice<RelationFilterRecord> & { invert?: boolean };
  category: FilterChoice<ChoiceItem>;
  status: FilterChoice<ChoiceItem>;
  date: { mainUserTimeZone: string; timeRange: TimeRange };
  boolean: FilterChoice<ChoiceItem>;
  text: { value: string };
  /** Both ends of the range as texts; a single number is in `from`. */
  number: { from: string; to: string };
  phone: FilterChoice<IPhoneValue>;
}

export type FilterKind = keyof FilterStoreProps;

export interface FilterControllerProps<K extends FilterKind> {
  formProps: FormProps;
  storeProps: FilterStoreProps[K];
  Component: FieldViewName;
}

export interface FilterFieldKind<K extends FilterKind> {
  /**
   * Beside its value the field says what a search asks for (`getFilterValues`; null for nothing) and what the saved
   * settings keep to show the choice again (`getFilterViewState`; null for nothing).
   */
  Controller: new (
    props: FilterControllerProps<K>,
  ) => AbstractFilterFormController;
  /** The view on the filter screen. For addresses, categories and dates a list's configuration may name another. */
  Component: FieldViewName;
}

type Kinds = { [K in FilterKind]?: FilterFieldKind<K> };

const registered: Kinds = {};

/** Called once by each folder that holds filter fields. */
export const registerFilterFields = (kinds: Kinds) => void Object.assign(registered, kinds);

export const filterFieldKind = <K extends FilterKind>(kind: K): FilterFieldKind<K> | undefined =>
  registered[kind] as FilterFieldKind<K> | undefined;
