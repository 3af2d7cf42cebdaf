import { dayjs, MomentFormats } from '@/utils/dates';
import { numberToPrettyString } from '@/utils/numbers';
import { phoneText } from '@/utils/phone';
import type { ChangedField } from './GroupActivity';

/** All that a value may hold; what it does hold depends on the type of its field. */
interface Value {
  value?: unknown;
  text?: string;
  basename?: string;
  code?: { id?: string } | null;
  currency?: { sign?: string } | null;
  model?: { id?: number; title?: string | null } | null;
  application?: { facade_alias?: string } | null;
}

type Rule = (value: Value, field: ChangedField) => string;

const changed = () => 'Изменено';
const plain: Rule = ({ value }) => String(value ?? '');

const entity: Rule = ({ model, application }, { entity_type }) => {
  if (entity_type === 'reference') return model?.title ?? '';
  return `${application?.facade_alias ?? ''} ${model?.title || (model?.id ?? '')}`;
};

/** A day is the same in all zones, but a point in time is shown in the user's zone. */
const date: Rule = ({ value }, { options }) => {
  const text = (value as { date?: string }).date;
  const isDay = (options?.settings?.cast ?? 'date') === 'date';
  const at = isDay ? dayjs.utc(text) : dayjs(text);
  return at.format(isDay ? MomentFormats.DATE_DOTS : MomentFormats.DATETIME);
};

const phone: Rule = (phone) => (phone.value ? phoneText(phone) : '');

const boolean: Rule = ({ value }, { options }) =>
  options?.settings?.options?.find(({ id }) => id === value)?.text || (value ? 'Да' : 'Нет');

const money: Rule = ({ value, currency }) =>
  numberToPrettyString(Number(value)) + (currency?.sign ? ` ${currency.sign}` : '');

const rules: Readonly<Record<string, Rule>> = {
  entity,
  date,
  phone,
  category: ({ text }) => text ?? '',
  image: ({ basename }) => basename ?? '',
  relation: ({ value }) => (value as { title?: string }).title ?? '',
  boolean,
  json: changed,
  text: changed,
  money,
  address: changed,
};

/** In comparisons of whole revisions, long texts are shown in full instead of only being mentioned. */
const revisionRules: Readonly<Record<string, Rule>> = {
  ...rules,
  text: plain,
  address: () => 'Данное сообщение еще не поддерживается',
};

/** The text of one value of a changed field. */
export function getValueRaw(
  field: ChangedField,
  value: unknown,
  mode: 'activity' | 'revision' = 'activity',
): string {
  if (value === undefined || value === null) return '';
  const item = value as Value;
  if (item.value === null) return 'Нет значения';
  const rule = (mode === 'revision' ? revisionRules : rules)[field.type] ?? plain;
  return rule(item, field);
}

export type TextPiece = { text: string; isRegex: false } | { text: string; isRegex: true; id: number };

/** Cuts a text by a pattern whose first group is a text to show and whose second an id. */
export function splitTextByRegex(text: string, pattern: RegExp): TextPiece[] {
  const pieces: TextPiece[] = [];
  let from = 0;
  for (const match of text.matchAll(pattern)) {
    if (match.index > from) pieces.push({ text: text.slice(from, match.index), isRegex: false });
    pieces.push({ text: match[1] ?? '', isRegex: true, id: Number(match[2]) });
    from = match.index + match[0].length;
  }
  if (from < text.length) pieces.push({ text: text.slice(from), isRegex: false });
  return pieces;
}
