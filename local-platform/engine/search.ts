import type { Account } from '../samples/accounts';
import { aggregate } from './aggregate';
import type { Application } from './application';
import { fieldTypes } from './fieldTypes';
import { filterOf } from './filters';
import { boundsOf, clusters, inBox } from './mapSearch';
import { invalid } from './refusal';
import { rightsOf } from './rights';
import { first, type Row } from './row';
import { showRecord } from './show';
import type { World } from './world';

export interface SearchBody {
  filter_values?: {
    filters?: unknown;
    sort_by?: string;
    sort_direction?: string;
    group_by?: unknown;
  };
  offset?: number;
  limit?: number;
  no_summary?: boolean;
  type_search?: 'meta' | 'aggregate' | 'bbox' | 'cluster';
  attribute_id?: number;
  bbox?: string;
  zoom?: number | string;
}

const ALL = 500;

/** Sorts by one field. Records without a value always come last, and newer ones first among equals. */
const sorted = (
  application: Application,
  rows: Row[],
  by: string,
  direction: string | undefined,
  world: World,
) => {
  const field = application.fields.get(by);
  const order = field && fieldTypes[field.type].order;
  if (!field || !order) throw invalid({ sort_by: [`Нет сортировки по полю ${by}.`] });
  if (direction !== 'asc' && direction !== 'desc')
    throw invalid({ sort_direction: ['Ожидается asc или desc.'] });
  const sign = direction === 'asc' ? 1 : -1;
  const keyed = rows.map((row) => {
    const cell = first(row, by);
    return { row, key: cell === undefined ? null : order(cell, field, world) };
  });
  keyed.sort((a, b) => {
    if (a.key === null || b.key === null)
      return Number(a.key === null) - Number(b.key === null) || b.row.id - a.row.id;
    const difference =
      typeof a.key === 'string' ? a.key.localeCompare(String(b.key), 'ru') : a.key - Number(b.key);
    return sign * difference || b.row.id - a.row.id;
  });
  return keyed.map(({ row }) => row);
};

const count = (value: unknown, name: string, otherwise: number) => {
  if (value === undefined) return otherwise;
  if (!Number.isInteger(value) || (value as number) < 0)
    throw invalid({ [name]: ['Ожидается целое число.'] });
  return value as number;
};

/** `POST /api/eav/<alias>/search` in all its kinds. */
export const search = (world: World, application: Application, body: SearchBody, user: Account) => {
  const { filters = [], sort_by, sort_direction, group_by } = body.filter_values ?? {};
  const meets = filterOf(application, filters, { world, user });
  const seen = [...application.rows.values()].filter((row) => rightsOf(world, application, row, user).view);
  const found = seen.filter(meets);

  if (body.type_search === 'aggregate') {
    const rows = aggregate(world, application, found, { group_by, sort_by, sort_direction });
    return { data: rows.slice(count(body.offset, 'offset', 0)).slice(0, count(body.limit, 'limit', ALL)) };
  }
  if (body.type_search === 'cluster') {
    return { data: clusters(application, inBox(application, found, body), Number(body.zoom ?? 15)) };
  }
  const boxed = body.type_search === 'bbox' ? inBox(application, found, body) : found;
  const meta = { filtered: boxed.length, total: seen.length, bounds: boundsOf(application, boxed) };
  if (body.type_search === 'meta') return { data: [], meta };

  const offset = count(body.offset, 'offset', 0);
  const limit = count(body.limit, 'limit', ALL);
  const ordered = sorted(application, boxed, sort_by ?? 'created_at', sort_direction ?? 'desc', world);
  const data = ordered
    .slice(offset, offset + limit)
    .map((row) => showRecord(application, row, world, { user }));
  return body.no_summary ? { data } : { data, meta };
};
