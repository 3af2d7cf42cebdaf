/*
 * Renders both cards with small hand-made records and checks the texts and accessibility labels
 * that a user would meet. The tables cover the choice of unit price, the address line, the
 * direction of the price arrow and the number of photo dots.
 */
import { render, screen } from '@testing-library/react';
import { EavModel, type EavRecord } from '@/eav/model';
import { ObjectRealtyListDesktopView } from './ObjectRealtyListDesktopView';
import { ObjectRealtyListView } from './ObjectRealtyListView';

/**
 * Ids that are not listed here become money fields, which suits the price fields.
 */
const types: Record<string, string> = {
  percent_changed_price: 'decimal',
  address: 'address',
  images: 'image',
};
const rubles = (value: number) => [{ value, currency: { sign: '₽' } }];
/**
 * A key with an empty array makes a field without values, while an omitted key makes no field at
 * all. The cards treat these two cases differently.
 */
const object = (values: Record<string, unknown[]>) =>
  new EavModel({
    id: 1,
    application: { alias: 'object-realty' },
    fields: Object.entries(values).map(([id, values]) => ({
      external_id: id,
      type: types[id] ?? 'money',
      values,
    })),
  } as EavRecord);

const station = (title: string, is_main: boolean) => ({
  station: { title },
  is_main,
  is_foot: true,
  min_to: 9,
});

// The last row lists the main station second, so it fails if the card simply takes the first
// station.
test.each([
  [{}, 'Без специальной цены'],
  [{ price_quad_meter: rubles(300_000), price_hundred: rubles(5) }, '300 000 ₽/м²'],
  [{ price_quad_meter: [], price_hundred: rubles(5) }, 'Без цены за квадратный метр'],
  [{ price_hundred: rubles(90_000) }, '90 000 ₽/сот.'],
  [{ price_hundred: [] }, 'Без цены за сотку'],
  [{ address: [] }, 'Без адреса'],
  [{ address: [{ location: {}, stations: [station('Сокол', false), station('Коптево', true)] }] }, 'Коптево'],
])('the list card of %j reads "%s"', (values, text) => {
  render(<ObjectRealtyListView item={object(values)} />);
  expect(screen.getByText(text)).toBeTruthy();
});

// Zero counts as not risen. An empty field draws no arrow, so the query gives null and the
// optional chaining turns it into undefined.
test.each([
  [[{ value: 3.5 }], 'Цена выросла'],
  [[{ value: 0 }], 'Цена не выросла'],
  [[{ value: -2 }], 'Цена не выросла'],
  [[], undefined],
])('a price change of %j is shown as: %s', (percent_changed_price, arrow) => {
  render(<ObjectRealtyListDesktopView item={object({ percent_changed_price })} />);
  expect(screen.queryByLabelText(/^Цена/)?.getAttribute('aria-label')).toBe(arrow);
});

// A single photo needs no dots, and eight photos share five, so the dots do not match the photos
// one to one.
test.each([
  [0, undefined],
  [1, undefined],
  [8, 5],
])('%d photos have %s dots', (length, dots) => {
  const images = Array.from({ length }, (_, id) => ({ link: `https://p.test/${id}`, mime: 'image/png' }));
  render(<ObjectRealtyListView item={object({ images })} />);
  expect(screen.queryByLabelText(/^Фото 1 из/)?.childElementCount).toBe(dots);
});
