/*
 * Holds the field types whose values are single texts, numbers or raw JSON. The types string and
 * email spread text and replace its keep, but call it first, so the check of the basic form is
 * shared. Both number types come from one factory, and its range test is exported for other types
 * with amounts.
 */
import { fold, holds } from '../../words';
import { type FieldType, fileFor, range, record, Wrong } from './fieldType';

interface Text {
  value: string;
  type?: unknown;
}

export const text: FieldType<Text> = {
  keep(sent, field) {
    // A field with possibleType expects an object with the text and its kind, other fields a bare
    // string. Both are stored as an object with a value.
    if (field.possibleType) {
      const { value, type_id } = record(sent);
      if (typeof value !== 'string' || !type_id) throw new Wrong('Ожидается текст и его вид.');
      return { value, type: type_id };
    }
    if (typeof sent !== 'string') throw new Wrong('Ожидается текст.');
    return { value: sent };
  },
  sample: (plain, field) => ({
    value: String(plain),
    ...(field.possibleType && { type: field.possibleType }),
  }),
  show: ({ value, type }) => (type ? { value, type } : { value }),
  // Null stands for a filter of spaces, which finds everything.
  meets: ({ value }, wanted) => wanted === null || holds(value, String(wanted)),
  order: ({ value }) => fold(value),
  text: ({ value }) => value,
};

/** Where the platform serves a file. */
const FILE = /^\/api\/upload\/(\d+)$/;
/**
 * "/api/upload/42" gives 42. A text that is no such path gives NaN, since the match is missing.
 */
const fileAt = (path: string) => Number(FILE.exec(path)?.[1]);

const STRING_LENGTH = 255;

const mustBeEmail = ({ value }: Text) => {
  if (!/^[^\s@]+@[^\s@]+\.[^\s@]+$/.test(value)) throw new Wrong('Неверный адрес электронной почты.');
};

export const string: FieldType<Text> = {
  ...text,
  keep(sent, field, keeping) {
    const kept = text.keep(sent, field, keeping);
    if (kept.value.length > STRING_LENGTH) throw new Wrong(`Сократите текст до ${STRING_LENGTH} символов.`);
    // A path that the field already contains may be sent again, even if the file belongs to
    // someone else. A new one must be the user's own file.
    const isThere = (keeping.before as Text[]).some(({ value }) => value === kept.value);
    if (field.isPath && !fileFor(keeping, fileAt(kept.value), isThere)) throw new Wrong('Файл не найден.');
    if (field.isEmail) mustBeEmail(kept);
    return kept;
  },
  fileOf: ({ value }) => fileAt(value),
  // Only the path is stored. The origin is added on output, so it can differ between readers.
  show: (kept, field, world) =>
    field.isPath ? { value: world.origin + kept.value } : text.show(kept, field, world),
};

export const email: FieldType<Text> = {
  ...text,
  keep(sent, field, keeping) {
    const kept = text.keep(sent, field, keeping);
    mustBeEmail(kept);
    return kept;
  },
};

/**
 * Both ends are included, and a null or missing end is open: {from: 5} accepts 5 and above, while
 * a bare 5 accepts only 5.
 */
export const inRange = (value: number, wanted: unknown) => {
  const { from, to } = range(wanted);
  return (from == null || value >= Number(from)) && (to == null || value <= Number(to));
};

const number = (whole: boolean): FieldType<number> => ({
  keep(sent) {
    if (typeof sent !== 'number' || (whole && !Number.isInteger(sent))) {
      throw new Wrong(whole ? 'Ожидается целое число.' : 'Ожидается число.');
    }
    return sent;
  },
  sample: Number,
  show: (value) => ({ value }),
  meets: inRange,
  order: (value) => value,
  text: String,
});
export const integer = number(true);
export const decimal = number(false);

/**
 * Values are stored as sent, without any check. There is no meets, so these fields have no filter.
 */
export const json: FieldType<unknown> = {
  keep: (sent) => sent,
  sample: (plain) => plain,
  show: (kept) => kept,
};
