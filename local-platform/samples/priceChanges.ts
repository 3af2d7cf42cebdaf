import { platformDate } from '../engine/dates';
import { first, type Row } from '../engine/row';

interface PriceChange {
  date: ReturnType<typeof platformDate>;
  old: number;
  current: number;
}

const priceOf = (row: Row) => Number(first<{ value: string }>(row, 'price')?.value ?? 0);

/** How many times the price of a published sample was reduced. */
const cutsOf = (id: number) => id % 3;
const beforeCuts = (price: number, cuts: number) => Math.round(price * (1 + cuts * 0.05));

const percentOf = (old: number, current: number) => Math.round((current / old - 1) * 10_000) / 100;

/** The fields of a published sample for its last price reduction. */
export const lastPriceChange = (id: number, price: number) =>
  cutsOf(id) > 0 && {
    sum_changed_price: price - beforeCuts(price, 1),
    percent_changed_price: percentOf(beforeCuts(price, 1), price),
  };

/** An object's prices, the oldest first. Until its first save a sample's are calculated. */
export function priceChanges(row: Row): PriceChange[] {
  if (row.more?.priceChanges) return row.more.priceChanges as PriceChange[];
  const cuts = row.values.date_first_activate ? cutsOf(row.id) : 0;
  const created = first<number>(row, 'created_at')!;
  const step = (first<number>(row, 'updated_at')! - created) / (cuts + 1);
  return Array.from({ length: cuts }, (_, index) => ({
    date: platformDate(created + (index + 1) * step),
    old: beforeCuts(priceOf(row), cuts - index),
    current: beforeCuts(priceOf(row), cuts - index - 1),
  }));
}

/** Adds a changed price to the history. Called after each save. */
export function notePriceChange(row: Row, before: Row | undefined) {
  const changes = before ? [...priceChanges(before)] : [];
  row.more = { ...row.more, priceChanges: changes };
  const [old, current] = [priceOf(before ?? row), priceOf(row)];
  if (old === current) return;
  const at = first<number>(row, 'updated_at')!;
  changes.push({ date: platformDate(at), old, current });
  Object.assign(row.values, {
    date_update_price: [at],
    sum_changed_price: [{ ...first<object>(row, 'price'), value: (current - old).toFixed(2) }],
    percent_changed_price: old ? [percentOf(old, current)] : [],
  });
}
