import { type Dayjs, GlobalTimeService, MomentFormats } from '@/utils/dates';
import { numberToPrettyStringFixed } from '@/utils/numbers';
import { inZone } from '@/utils/zones';
import { holdsValue, valuesOf } from './fields';
import type { EavFieldType, FieldConfig, FieldRecord, ValueItems } from './types';

interface FieldInput {
  field: Pick<FieldRecord, 'type' | 'values' | 'config'> | null | undefined;
}

interface ValuesInput {
  type: EavFieldType;
  values: unknown[] | null | undefined;
  fieldConfig?: FieldConfig;
}

interface Options {
  /** What to show where there is nothing. */
  emptyPlaceholder?: string;
  /** Replaces the type's own rule. */
  pipeItem?: (item: unknown) => string;
  /** Works on the text that the type's rule gave; on each amount of a money field. */
  pipeValue?: (text: string) => string;
  timezone?: string;
  format?: string;
  /** Dates in the shortest form that still tells them apart. */
  beautiful_minimum_date?: boolean;
}

type WithPlaceholder = Options & { emptyPlaceholder: string };

const dateFormat = (date: Dayjs, today: Dayjs) => {
  if (date.isSame(today, 'day')) return MomentFormats.TIME;
  return date.isSame(today, 'week') ? MomentFormats['ddd HH:mm'] : MomentFormats.WEEK_CHAT;
};

/** An item without a text leaves no comma either. */
const joined = (texts: string[]) => texts.filter(Boolean).join(', ');

const plain = ({ value }: { value?: unknown }) =>
  value !== null && typeof value === 'object' ? JSON.stringify(value) : String(value ?? '');

/** One item's text by its field's type, or null for a type that has no text at all. */
const rules: {
  [T in EavFieldType]: ((item: ValueItems[T], options: Options, config?: FieldConfig) => string) | null;
} = {
  text: plain,
  string: plain,
  decimal: plain,
  integer: plain,
  json: plain,
  email: null,
  image: null,
  address: ({ location }) => location.full_address_text,
  category: ({ text }) => text,
  boolean: ({ value }, _, config) => config?.settings?.options?.[Number(value)]?.text ?? '',
  phone: ({ code, value }) => `${code?.id ?? ''}  ${value}`,
  relation: ({ value }) => value.title ?? '',
  status: ({ title }) => title ?? '',
  money: ({ value, currency }) =>
    numberToPrettyStringFixed(value, 3, 'Без цены', ',', ` ${currency?.sign || 'Без валюты'}`),
  date: ({ value }, { timezone = GlobalTimeService.defaultTimezone, format, beautiful_minimum_date }) => {
    if (!value?.date) return '';
    const date = inZone(value.date, timezone);
    if (beautiful_minimum_date) return date.format(dateFormat(date, inZone(Date.now(), timezone)));
    return date.format(format ?? MomentFormats.DATETIME);
  },
};

const pipedWhole: ReadonlySet<EavFieldType> = new Set([
  'address',
  'text',
  'string',
  'decimal',
  'integer',
  'json',
]);

export function formatEavFieldWithValues(args: { inputData: ValuesInput } & WithPlaceholder): string;
export function formatEavFieldWithValues(args: { inputData: ValuesInput } & Options): string | undefined;
export function formatEavFieldWithValues({
  inputData: { type, values: sent, fieldConfig },
  ...options
}: { inputData: ValuesInput } & Options): string | undefined {
  const { emptyPlaceholder, pipeItem, pipeValue = (text) => text } = options;
  const values = sent?.filter((item) => holdsValue(type, item));
  if (!values?.length) return emptyPlaceholder;
  if (pipeItem) return joined(values.map((item) => pipeItem(item)));

  const rule = rules[type] as ((item: unknown, options: Options, config?: FieldConfig) => string) | null;
  if (!rule) return '';
  const texts = valuesOf({ values }).map((item) => rule(item, options, fieldConfig));
  if (type === 'money') return joined(texts.map(pipeValue));
  const text = joined(texts);
  return pipedWhole.has(type) ? pipeValue(text) : text;
}

export function formatEavFieldWithField(args: { inputData: FieldInput } & WithPlaceholder): string;
export function formatEavFieldWithField(args: { inputData: FieldInput } & Options): string | undefined;
export function formatEavFieldWithField({ inputData, ...options }: { inputData: FieldInput } & Options) {
  const { field } = inputData;
  if (!field) return options.emptyPlaceholder;
  const { type, values, config: fieldConfig } = field;
  return formatEavFieldWithValues({ inputData: { type, values, fieldConfig }, ...options });
}

/** The text of a record's field wherever it is only read: on cards, in lists and so on. */
export function formatEavField(args: { inputData: FieldInput | ValuesInput } & WithPlaceholder): string;
export function formatEavField(args: { inputData: FieldInput | ValuesInput } & Options): string | undefined;
export function formatEavField({ inputData, ...options }: { inputData: FieldInput | ValuesInput } & Options) {
  if ('field' in inputData) return formatEavFieldWithField({ inputData, ...options });
  return 'values' in inputData ? formatEavFieldWithValues({ inputData, ...options }) : undefined;
}

interface HasFields {
  getField(external_id: string): FieldInput['field'];
}

/** The text of a record's field by its external id; empty where the field is missing or has no value. */
export const fieldText = (record: HasFields, external_id: string, options?: Options): string =>
  formatEavField({ inputData: { field: record.getField(external_id) }, ...options }) ?? '';
