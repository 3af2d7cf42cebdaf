import type { Application } from './application';
import { fieldTypes } from './fieldTypes';
import { type Asking, Wrong } from './fieldTypes/fieldType';
import { invalid } from './refusal';
import type { Row } from './row';

export interface FilterEntry {
  external_id: string;
  structure_type: 'term' | 'terms' | 'range';
  values: unknown[];
  invert?: boolean;
}

type Test = (row: Row) => boolean;

const STRUCTURES = ['term', 'terms', 'range'];

const special = (wanted: unknown) => (wanted as { special?: string } | null)?.special;

const testOf = (application: Application, entry: FilterEntry, asking: Asking): Test => {
  if (!entry) throw new Wrong('Неверная запись фильтра.');
  const { external_id, structure_type, values, invert } = entry;
  const field = application.fields.get(external_id);
  const type = field && fieldTypes[field.type];
  if (!field || !type?.meets) throw new Wrong(`Нет фильтра по полю ${external_id}.`);
  if (!STRUCTURES.includes(structure_type) || !Array.isArray(values))
    throw new Wrong('Неверная запись фильтра.');
  // An empty list of ids finds no records, but other fields without values do not filter.
  if (external_id === 'id' && !values.length) return () => Boolean(invert);
  // Null stands for a text of spaces, and does not filter.
  const asked = values.filter((value) => value !== null && (special(value) || !type.asksNothing?.(value)));
  if (!asked.length) return () => true;
  const meets: Test = (row) => {
    const cells = row.values[external_id] ?? [];
    return asked.some((wanted) => {
      if (special(wanted) === 'is_set') return cells.length > 0;
      if (special(wanted) === 'not_set') return cells.length === 0;
      return cells.some((cell) => type.meets!(cell, wanted, field, asking));
    });
  };
  return invert ? (row) => !meets(row) : meets;
};

/** One test for all entries of a filter. An invalid entry is refused by its field. */
export const filterOf = (application: Application, entries: unknown, asking: Asking): Test => {
  if (!Array.isArray(entries)) throw invalid({ filters: ['Ожидается список фильтров.'] });
  const isOverruled = (entry: FilterEntry, index: number) =>
    application.spec.lastEntryDecides?.includes(entry?.external_id) &&
    entries.slice(index + 1).some((later) => later?.external_id === entry.external_id);
  const counted = entries.filter((entry, index) => !isOverruled(entry, index));
  const tests = counted.map((entry: FilterEntry) => {
    try {
      return testOf(application, entry, asking);
    } catch (error) {
      if (error instanceof Wrong) throw invalid({ [entry?.external_id ?? 'filters']: [error.message] });
      throw error;
    }
  });
  return (row) => {
    try {
      return tests.every((test) => test(row));
    } catch (error) {
      if (error instanceof Wrong) throw invalid({ filters: [error.message] });
      throw error;
    }
  };
};
