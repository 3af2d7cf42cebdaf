import type { FieldTypeName } from './fieldTypes';

export interface Option {
  id: number | boolean;
  text: string;
  /** Some parts of the app expect the text under this name. */
  title?: string;
  code?: string;
  /** The key of an advertising channel. */
  iden?: string;
  /** For the name of a document: the code of the document type. */
  type_alias?: string;
}

export type FilterStructure = 'term' | 'terms' | 'range';

/** One field of an application's template, as its file in `applications/` describes it. */
export interface Field {
  external_id: string;
  type: FieldTypeName;
  label: string;
  required?: boolean;
  multiple?: boolean;
  /** The form of the values in a filter. With false the list's filter does not have the field. */
  filter?: FilterStructure | false;
  /** Whether only the platform sets the field. A request with it is refused. */
  system?: boolean;
  disabled?: boolean;
  options?: readonly Option[];
  /** The applications that a relation may point to. */
  refs?: readonly string[];
  /** Further applications that are accepted in a request, but not offered. */
  alsoTakes?: readonly string[];
  asReference?: boolean;
  /** Whether the texts are paths of files on the platform, which are sent as full addresses. */
  isPath?: boolean;
  /** A text that takes e-mail addresses only. */
  isEmail?: boolean;
  possibleType?: string;
  dataSource?: string;
  default?: unknown;
  extra?: Record<string, unknown>;
}

type Rest = Omit<Partial<Field>, 'external_id' | 'type' | 'label'>;

const simple =
  (type: FieldTypeName, defaults: Rest = {}) =>
  (external_id: string, label: string, rest: Rest = {}): Field => ({
    external_id,
    type,
    label,
    ...defaults,
    ...rest,
  });

export const string = simple('string', { filter: 'term' });
export const text = simple('text', { filter: 'term' });
export const email = simple('email', { filter: 'term' });
export const integer = simple('integer', { filter: 'range' });
export const decimal = simple('decimal', { filter: 'range' });
export const money = simple('money', { filter: 'range' });
export const date = simple('date', { filter: 'range' });
export const phone = simple('phone', { filter: 'terms' });
export const address = simple('address', { filter: 'terms' });
export const image = simple('image', { filter: false, multiple: true });
export const json = simple('json', { filter: false });

/** In filters and in the app's switches the two answers are true and false. */
const YES_NO: readonly Option[] = [
  { id: false, text: 'Нет' },
  { id: true, text: 'Да' },
];
export const yesNo = simple('boolean', { filter: 'terms', options: YES_NO });

/** Creates options from their texts. The ids start with `first`. */
export const numbered = (texts: readonly string[], first = 1): Option[] =>
  texts.map((text, index) => ({ id: first + index, text }));

const asOptions = (options: readonly (string | Option)[]): readonly Option[] =>
  options.map((option, index) => (typeof option === 'string' ? { id: index + 1, text: option } : option));

export const category = (
  external_id: string,
  label: string,
  options: readonly (string | Option)[],
  rest: Rest = {},
): Field => ({ external_id, type: 'category', label, filter: 'terms', options: asOptions(options), ...rest });

/** A relation with a search for its records. */
export const relation = (
  external_id: string,
  label: string,
  refs: string | readonly string[],
  rest: Rest = {},
): Field => ({
  external_id,
  type: 'relation',
  label,
  filter: 'terms',
  refs: typeof refs === 'string' ? [refs] : refs,
  ...rest,
});

/** A relation with a short list of options in the template. */
export const choice = (
  external_id: string,
  label: string,
  options: readonly (string | Option)[],
  rest: Rest = {},
): Field => ({
  external_id,
  type: 'relation',
  label,
  filter: 'terms',
  options: asOptions(options),
  refs: [external_id.replaceAll('_', '-')],
  ...rest,
});

/** The first fields of every template. */
export const systemFields = (hasStatuses: boolean): Field[] => [
  integer('marker_id', 'Цветная метка', { filter: 'terms' }),
  integer('id', 'ID', { filter: 'term', system: true }),
  ...(hasStatuses
    ? [{ external_id: 'status_id', type: 'status', label: 'Статус', filter: 'terms', system: true } as Field]
    : []),
  date('created_at', 'Дата создания', { system: true }),
  date('updated_at', 'Дата изменения', { system: true }),
  relation('author_id', 'Автор', 'users', { system: true }),
];
