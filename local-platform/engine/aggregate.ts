import type { Application } from './application';
import { platformDate } from './dates';
import { fieldTypes } from './fieldTypes';
import { invalid } from './refusal';
import { first, type Row } from './row';
import type { World } from './world';

interface How {
  group_by?: unknown;
  sort_by?: string;
  sort_direction?: string;
}

interface GroupBy {
  field: string | { external_id: string; options: 'daily' | 'weekly' | 'monthly' };
  aggregate: ('count' | { function: 'sum'; arg: string })[];
}

/** The first day of the week or month that contains the day. */
const bucket = (at: number, options: string) => {
  const day = platformDate(at).date.slice(0, 10);
  if (options === 'monthly') return `${day.slice(0, 7)}-01`;
  if (options !== 'weekly') return day;
  const date = new Date(`${day}T00:00:00Z`);
  date.setUTCDate(date.getUTCDate() - ((date.getUTCDay() + 6) % 7));
  return date.toISOString().slice(0, 10);
};

const keyOf = (kept: unknown) =>
  (typeof kept === 'object' ? (kept as { id?: number }).id : kept) as string | number;

/** Counts and adds up records by the values of one field. */
export const aggregate = (
  world: World,
  application: Application,
  rows: Row[],
  { group_by, ...sort }: How,
) => {
  const { field: by, aggregate: wanted } = (group_by ?? {}) as Partial<GroupBy>;
  const external_id = typeof by === 'object' ? by?.external_id : by;
  const field = application.fields.get(String(external_id));
  const isDated = typeof by !== 'object' || field?.type === 'date';
  if (!field || !isDated || !Array.isArray(wanted) || !wanted.every(Boolean))
    throw invalid({ group_by: ['Неверная группировка.'] });

  const groups = new Map<string | number, { cell: unknown; rows: Row[] }>();
  for (const row of rows) {
    const cell = first(row, field.external_id);
    if (cell === undefined) continue;
    const key = typeof by === 'object' ? bucket(Number(cell), by.options) : keyOf(cell);
    const group = groups.get(key);
    if (group) group.rows.push(row);
    else groups.set(key, { cell, rows: [row] });
  }

  const sum = (members: Row[], arg: string) => {
    if (!application.fields.has(arg)) throw invalid({ group_by: [`Нет поля ${arg}.`] });
    return members.reduce((total, row) => {
      const cell = first<number | { value: string }>(row, arg);
      return total + Number((typeof cell === 'object' ? cell.value : cell) ?? 0);
    }, 0);
  };
  const result = [...groups].map(([key, { cell, rows: members }]) => {
    const type = fieldTypes[field.type];
    const title = typeof by === 'object' ? String(key) : (type.text?.(cell, field, world) ?? String(key));
    const shown = type.show(cell, field, world) as { value?: unknown };
    const row: Record<string, unknown> = { key, title, aggregate_title: title };
    // The group's value has the same form as in a record's field.
    row.value = {
      external_id,
      values: [shown.value && typeof shown.value === 'object' ? shown.value : shown],
    };
    if (typeof by === 'object') row.aggregate_value_from = key;
    for (const one of wanted) {
      if (one === 'count') row.aggregate_count = members.length;
      else row[`aggregate_sum_${one.arg}`] = sum(members, one.arg);
    }
    return row;
  });
  const name = sort.sort_by ?? 'aggregate_title';
  const sign = sort.sort_direction === 'desc' ? -1 : 1;
  return result.sort((a, b) => {
    const [one, two] = [a[name], b[name]];
    return (
      sign * (typeof one === 'number' ? one - Number(two) : String(one).localeCompare(String(two), 'ru'))
    );
  });
};
