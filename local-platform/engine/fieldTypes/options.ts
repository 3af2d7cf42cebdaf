/*
 * Handles values chosen from the options of a field: category stores an option's id, boolean a
 * plain true or false. Labels are read from the field whenever they are needed, so a renamed
 * option changes what is shown and sorted.
 */
import type { Field } from '../template';
import { type FieldType, Wrong } from './fieldType';

const option = (field: Field, id: unknown) => field.options?.find((one) => one.id === id);

export const category: FieldType<number> = {
  keep(sent, field) {
    if (typeof sent !== 'number' || !option(field, sent)) throw new Wrong('Выберите значение из списка.');
    return sent;
  },
  sample(plain, field) {
    const found = field.options?.find(
      ({ id, text, code }) => id === plain || text === plain || code === plain,
    );
    if (!found) throw new Error(`${field.external_id} has no option ${plain}`);
    return found.id as number;
  },
  show: (id, field) => option(field, id),
  meets: (id, wanted) => id === wanted,
  order: (id, field) => option(field, id)?.text ?? '',
  text: (id, field) => option(field, id)?.text ?? '',
};

export const boolean: FieldType<boolean> = {
  keep(sent) {
    if (sent !== 1 && sent !== 0) throw new Wrong('Ожидается 1 или 0.');
    return sent === 1;
  },
  sample: Boolean,
  // With options whose ids are 1 and 0, true is shown as 1 and false as 0. Without a matching
  // option the boolean itself is shown.
  show: (yes, field) => ({ value: field.options?.find(({ id }) => Boolean(id) === yes)?.id ?? yes }),
  meets: (yes, wanted) => yes === (wanted === true || wanted === 1),
  order: Number,
};
