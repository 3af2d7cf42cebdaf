/** @jest-environment node */
import type { EavRecord } from '@/eav/model';
import { aRecord } from '../../../../local-platform/samples';
import { SmaSoldSaleObjectListModel } from './SmaSoldSaleObjectListModel';
import { SmaViewModel } from './SmaViewModel';

function analyse(alias: string, records: EavRecord[]) {
  const model = new SmaSoldSaleObjectListModel({ alias, selectedItemIds: [] });
  model.parseData(records);
  return { onSale: model.soldModel!, sold: model.forSaleModel! };
}

const object = (values: object) => aRecord('object-realty', { status_id: 3002, ...values });

test('objects are split by status, and a rejected one counts nowhere', () => {
  const statuses = [3000, 3001, 3002, 3003, 3004, 3005];
  const { onSale, sold } = analyse(
    'object-realty',
    statuses.map((id) => object({ id, status_id: id })),
  );
  expect([onSale.title, onSale.objects.map(({ id }) => id)]).toEqual([
    'Объекты в продаже',
    [3000, 3001, 3002],
  ]);
  expect([sold.title, sold.objects.map(({ id }) => id)]).toEqual(['Проданные объекты', [3003, 3004]]);
});

test.each([
  { case: 'no prices', objects: [{}], text: '... - ... - ...' },
  {
    case: 'a fraction follows a comma',
    objects: [{ price: 250 }, { price: 251 }],
    text: '250,500 ₽ - ... - ...',
  },
  {
    case: 'each price is averaged over those that have it',
    objects: [
      { price: 3_000_000, price_quad_meter: 100_000 },
      { price: 1_000_000 },
      { template: 'realty-object-land-sale', price_per_are: 70, price_hundred: 5 },
    ],
    text: '2 000 000 ₽ - 100 000 ₽/м² - 70 ₽/сот.',
  },
])('averages: $case', ({ objects, text }) => {
  expect(analyse('object-realty', objects.map(object)).onSale.averagesText).toBe(`Средняя цена - ${text}`);
});

test('listings have fields and statuses of their own', () => {
  const listing = aRecord('external-object', { status_id: 1401, price: 900, price_per_sqm: 30 });
  const { onSale, sold } = analyse('external-object', [listing]);
  expect([onSale.isHidden, sold.averagesText]).toEqual([true, 'Средняя цена - 900 ₽ - 30 ₽/м² - ...']);
});

test('an odd record or price spoils only itself', () => {
  const unpriced = object({ price: 1 });
  unpriced.fields.find(
    ({ external_id }: { external_id: string }) => external_id === 'price',
  ).values[0].value = 'договорная';
  const { onSale } = analyse('object-realty', [{ id: 5 } as EavRecord, unpriced, object({ price: 300 })]);
  expect([onSale.count, onSale.averagePrice]).toEqual([2, 300]);
});

test.each([
  [
    { type: 'user', data: { id: 4, fio: 'Анна', roles: [{ id: 1, name: 'Agent', title: 'Агент' }] } },
    'Анна',
    'Агент',
    4,
  ],
  [{ type: 'user', data: { id: 4 } }, 'Без имени', undefined, 4],
  [{ type: 'user', data: {} }, 'Гость', undefined, undefined],
  [{ type: 'guest', data: { id: 77 } }, 'Гость', '77', undefined],
])('who has looked: %j', (user, title, subTitle, id) => {
  const view = new SmaViewModel({ data: { user } });
  expect([view.user.title, view.user.subTitle, view.user_id]).toEqual([title, subTitle, id]);
});
