/** The shapes in which the platform sends templates, fields and records. */
import type { PhoneCode } from '@/utils/countries';
import type { LaravelDateRecord } from '@/utils/dates';
import type { StatusRecord } from './Status';

export interface ApplicationReference {
  alias: string;
  title: string;
  id: number;
}

export type EavFieldType =
  | 'text'
  | 'string'
  | 'email'
  | 'decimal'
  | 'integer'
  | 'money'
  | 'date'
  | 'boolean'
  | 'category'
  | 'relation'
  | 'status'
  | 'image'
  | 'address'
  | 'phone'
  | 'json';

export interface Currency {
  iso_id: string;
  sign?: string;
  title?: string;
}

/** Boolean fields have `false` or 0 as the first option's id and `true` or 1 as the second's. */
export interface FieldOption {
  id: number | string | boolean;
  text: string;
  code?: string;
}

export interface FieldSettings {
  multiple?: boolean;
  asReference?: boolean;
  options?: FieldOption[];
  /** Statuses of a status field; choices of a category field, before `options`. */
  list?: (StatusRecord | FieldOption)[];
  reference_able_types?: { facade_application: string }[];
  possible_code_phones?: PhoneCode[];
  currencies?: Currency[];
}

export interface FieldExtra {
  is_required_by_active?: boolean;
  is_required_by_draft?: boolean;
  categories?: (number | string)[] | 'all';
  need?: number | string | 'all';
}

export type FilterStructure = 'term' | 'terms' | 'range';

export interface FieldConfig {
  required?: boolean;
  filter_type_structure?: FilterStructure;
  included_in_filter?: boolean;
  is_system_attribute?: boolean;
  disabled?: boolean;
  default_value?: unknown;
  default_meta?: { possible_type?: number | string };
  data_source_url?: string;
  extra?: FieldExtra;
  settings?: FieldSettings;
}

/** A field of a template or, with `values`, of a record. Value items are read by type with `mainValue` and `valuesOf`. */
export interface FieldRecord {
  external_id: string;
  field_id: number | string;
  extended_field_id?: number | null;
  type: EavFieldType;
  label: string;
  deleted?: boolean | null;
  config?: FieldConfig;
  values?: unknown[];
}

export interface RelationValue {
  value: {
    id: number;
    title: string;
    app: Partial<ApplicationReference> & { alias: string };
    link?: string;
    status?: StatusRecord | null;
    short_info_param_text?: string | null;
    /** The address of an object of realty. */
    full_address_text?: string | null;
    created_at?: LaravelDateRecord | null;
    updated_at?: LaravelDateRecord | null;
  };
  relationship_badge: { fields: FieldRecord[] };
}

export interface Station {
  station: { id: number; title: string; line?: { title: string; color: string } };
  is_main: boolean;
  is_foot: boolean;
  min_to: number;
}

/** One value item of a field, by the field's type. */
export interface ValueItems {
  text: { value: string };
  string: { value: string };
  email: { value: string };
  decimal: { value: number | string };
  integer: { value: number | string };
  money: { value: number | string | null; currency?: Currency | null };
  date: { value: LaravelDateRecord };
  boolean: { value: number | boolean };
  category: { id: number | string; text: string; code?: string };
  relation: RelationValue;
  status: StatusRecord;
  image: {
    id: number;
    mime?: string;
    link?: string;
    updated_at?: { date: string };
    data?: { tags?: string[]; rotate?: number };
  };
  address: {
    lat: number;
    lng: number;
    location: { id: number | string; type: string; full_address_text: string };
    stations?: Station[];
  };
  phone: { type?: unknown; code?: PhoneCode | null; value: number | string };
  json: { value?: unknown };
}

export interface TemplateRecord {
  id: number;
  alias: string;
  title: string;
  application: ApplicationReference;
  fields: FieldRecord[];
  statuses?: StatusRecord[];
  rights?: unknown;
}

/** One record, as searches, card reads and updates answer with it. */
export interface EavRecord extends TemplateRecord {
  item_id?: number;
  url?: string | null;
  status?: StatusRecord | null;
  created_at?: LaravelDateRecord | null;
  updated_at?: LaravelDateRecord | null;
  model_rights?: { view: number; edit: number } | null;
  price?: unknown;
  short_info_param_text?: string | null;
  created_by?: { name: string; image?: { link?: string } | null } | null;
}

export enum EavRight {
  access = 'access',
  view = 'view',
  edit = 'edit',
  editFull = 'edit_full',
  create = 'create',
  comment = 'comment',
  subscribe = 'subscribe',
  grant = 'grant',
  addFile = 'add_file',
  removeFile = 'remove_file',
}

/** One condition of a search or of saved list settings. */
export interface FilterEntry {
  external_id: string;
  structure_type: FilterStructure;
  values: unknown;
  invert?: boolean;
}

export interface InitData {
  alias: string;
  application: ApplicationReference;
  settings?: {
    current_filter?: {
      value?: FilterEntry[];
      view_state?: Record<string, unknown>;
      sort_value?: { active: string; direction: 'asc' | 'desc' };
    } | null;
  } | null;
  template?: TemplateRecord;
  templates?: TemplateRecord[];
  favorite_filter_groups?: { type: string; counter: number }[];
  statuses?: StatusRecord[];
}
