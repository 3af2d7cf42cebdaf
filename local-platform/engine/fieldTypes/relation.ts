/*
 * Stores a link to another record as an alias and an id. A field with options treats them as the
 * possible targets, while other fields ask the world whether the user knows the record and how to
 * show it. Filters either name a record or use a special word that is resolved against the asking
 * user.
 */
import { UNITS } from '../../samples/organization';
import type { Field } from '../template';
import { type Asking, type FieldType, record, Wrong } from './fieldType';

export interface Reference {
  alias: string;
  id: number;
}

/** People have the alias "users" in relations, but "user" in applications and popular records. */
export const sameAlias = (a: unknown, b: unknown) => a === b || (isUsers(a) && isUsers(b));
const isUsers = (alias: unknown) => alias === 'user' || alias === 'users';

/**
 * Only links to people can match. "myself" compares ids, and "my_" with a name from UNITS compares
 * that unit of the person with the user's own. "my_realm" accepts any person found, and an unknown
 * word matches nobody.
 */
const ofUser = (special: string, { alias, id }: Reference, { world, user }: Asking) => {
  const person = isUsers(alias) ? world.person(id) : undefined;
  if (!person) return false;
  if (special === 'myself') return id === user.id;
  const [, unit] = Object.entries(UNITS).find(([name]) => special === `my_${name}`) ?? [];
  return unit ? person[unit] === user[unit] : special === 'my_realm';
};

const first = (field: Field) => field.refs?.[0] ?? '';

export const relation: FieldType<Reference> = {
  keep(sent, field, { world, user, before }) {
    const { relation_alias: alias, relation_id: id } = record(sent);
    if (typeof alias !== 'string' || typeof id !== 'number') throw new Wrong('Неверная ссылка на запись.');
    // Both spellings are stored as "users", so the comparison with the present values below can be
    // exact.
    const reference = { alias: isUsers(alias) ? 'users' : alias, id };
    const taken = [...(field.refs ?? []), ...(field.alsoTakes ?? [])];
    const stays = (before as Reference[]).some((one) => one.id === id && one.alias === reference.alias);
    // With options only the id counts. Otherwise the alias must be one that the field takes, and
    // the record must be known to the user unless the field already links to it. That exception
    // lets a user save a record whose existing links they cannot see.
    const known = field.options
      ? field.options.some((option) => option.id === id)
      : taken.some((one) => sameAlias(one, alias)) && (stays || world.isKnown(reference, user));
    if (!known) throw new Wrong('Запись не найдена.');
    return reference;
  },
  /** A sample can be an id of the field's first application, an option's text, or a whole reference. */
  sample(plain, field) {
    if (plain !== null && typeof plain === 'object') return plain as Reference;
    // An option's text is replaced by its id. Anything else is taken as an id.
    const id = field.options?.find((option) => option.text === plain)?.id ?? plain;
    return { alias: first(field), id: Number(id) };
  },
  show(kept, field, world) {
    const option = field.options?.find(({ id }) => id === kept.id);
    if (!option) return world.relationValue(kept);
    const { id, text, code } = option;
    return {
      value: { id, title: text, text, alias: code, app: { alias: kept.alias } },
      relationship_badge: { fields: [] },
    };
  },
  meets(kept, wanted, _, asking) {
    const { special, type, id } = record(wanted);
    if (typeof special === 'string') return ofUser(special, kept, asking);
    if (typeof id !== 'number') throw new Wrong('Неверная ссылка на запись в фильтре.');
    // Without a type the id alone decides, whatever application the record belongs to.
    return kept.id === id && (type == null || sameAlias(type, kept.alias));
  },
  order: (kept, field, world) => relation.text!(kept, field, world),
  text: (kept, field, world) =>
    field.options?.find(({ id }) => id === kept.id)?.text ?? world.title(kept) ?? '',
};
