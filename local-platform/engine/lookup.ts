import type { Account } from '../samples/accounts';
import { DICTIONARIES } from '../samples/dictionaries';
import { digits, finder } from '../words';
import type { Application } from './application';
import type { Reference } from './fieldTypes/relation';
import { rightsOf } from './rights';
import { fieldId, textOf, titleOf } from './show';
import type { Field } from './template';
import type { World } from './world';

/** Finds records by a typed text: by the words of the title, the number or the phone. */
export const findRecords = (world: World, alias: string, query: string, user: Account): number[] => {
  const fits = finder(query);
  const application = world.application(alias);
  if (!application) return (DICTIONARIES[alias] ?? []).filter(({ title }) => fits(title)).map(({ id }) => id);

  const phones = [...application.fields.values()].filter(({ type }) => type === 'phone');
  const number = /^[+\d\s()-]+$/.test(query) ? digits(query).replace(/^[78](?=\d{4})/, '') : '';
  return [...application.rows.values()]
    .filter((row) => rightsOf(world, application, row, user).view)
    .filter((row) => {
      if (fits(titleOf(application, row, world))) return true;
      if (!number) return false;
      const text = textOf(application, row, world);
      return (
        String(row.id) === number ||
        phones.some(({ external_id }) => digits(text(external_id)).includes(number))
      );
    })
    .map(({ id }) => id);
};

/** The most frequent values of this field that the user may see, counted in the records that they may edit. */
export const popularRecords = (world: World, application: Application, field: Field, user: Account) => {
  if (field.options) return [];
  const key = `${user.id}/${fieldId(application, field)}`;
  const counts = new Map<string, { reference: Reference; count: number }>();
  for (const row of application.rows.values()) {
    if (!rightsOf(world, application, row, user).edit) continue;
    for (const reference of (row.values[field.external_id] ?? []) as Reference[]) {
      const name = `${reference.alias}/${reference.id}`;
      const known = counts.get(name) ?? { reference, count: 0 };
      counts.set(name, { reference, count: known.count + 1 });
    }
  }
  const popular = [...counts.values()]
    .sort((a, b) => b.count - a.count)
    .map(({ reference }) => reference)
    .filter((one) => !world.forgotten.has(`${key}/${one.id}`) && world.isKnown(one, user));
  return [...new Set(popular.map(({ alias }) => alias))].map((alias) => {
    // Here people have the alias of their application, not that of relations.
    const name = alias === 'users' ? 'user' : alias;
    const value = popular
      .filter((one) => one.alias === alias)
      .slice(0, 5)
      .map((one) => ({ id: one.id, title: world.title(one), app: { alias: name } }));
    return { alias: name, title: world.application(alias)?.entry.title ?? field.label, data: { value } };
  });
};
