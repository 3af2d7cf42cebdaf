/** @jest-environment node */
import { aPlatform, valuesOf } from '../testing';

const { ask } = aPlatform('company@example.ru');

const search = async (alias: string, filters: unknown[], rest = {}) =>
  (await ask('POST', `/eav/${alias}/search`, { filter_values: { filters }, ...rest })).body;

type Value = {
  id: number;
  value: { id: number; value: string; date: string } & string;
  location: { full_address_text: string };
};
const first = (record: Parameters<typeof valuesOf>[0], field: string) =>
  valuesOf(record, field)?.[0] as Value | undefined;

test.each([
  ['option', 'bid', 'type_client', 'terms', [1, 3], (v?: Value) => [1, 3].includes(v!.id)],
  ['status', 'bid', 'status_id', 'terms', [603], (v?: Value) => v!.id === 603],
  ['open statuses', 'bid', 'status_id', 'terms', [{ special: 'open' }], (v?: Value) => v!.id < 605],
  [
    'relation',
    'bid',
    'ad_channel',
    'terms',
    [{ type: 'ad-channel', id: 2 }],
    (v?: Value) => v!.value.id === 2,
  ],
  ['oneself', 'bid', 'agent', 'terms', [{ special: 'myself' }], (v?: Value) => v!.value.id === 4],
  ['choice', 'bid', 'need', 'terms', [{ type: 'need', id: 3 }], (v?: Value) => v!.value.id === 3],
  ['any value', 'bid', 'note', 'terms', [{ special: 'is_set' }], (v?: Value) => v !== undefined],
  ['no value', 'bid', 'note', 'terms', [{ special: 'not_set' }], (v?: Value) => v === undefined],
  [
    'marker or none',
    'bid',
    'marker_id',
    'terms',
    [3, { special: 'not_set' }],
    (v?: Value) => !v || Number(v.value) === 3,
  ],
  ['yes', 'bid', 'like_mortgage', 'terms', [true], (v?: Value) => Boolean(v!.value) === true],
  ['text in any case', 'contact', 'last_name', 'term', ['кУЗ'], (v?: Value) => /куз/i.test(v?.value ?? '')],
  [
    'amount from',
    'object-realty',
    'price',
    'range',
    [{ from: 20_000_000 }],
    (v?: Value) => Number(v!.value) >= 2e7,
  ],
  [
    'amount between',
    'object-realty',
    'price',
    'range',
    [{ from: 5e6, to: 9e6 }],
    (v?: Value) => Number(v!.value) <= 9e6 && Number(v!.value) >= 5e6,
  ],
  ['one number', 'bid', 'days_in_work', 'term', [20], (v?: Value) => Number(v!.value) === 20],
  [
    'today',
    'bid',
    'date_next_contact',
    'range',
    [{ from: '0dr', to: '0dr' }],
    (v?: Value) => Boolean(v?.value.date.startsWith('2024-03-05')),
  ],
  [
    'a whole month',
    'bid',
    'created_at',
    'range',
    [{ from: '-1mr', to: '-1mr' }],
    (v?: Value) => v!.value.date.startsWith('2024-02'),
  ],
  [
    'dates',
    'bid',
    'created_at',
    'range',
    [{ from: '2024-02-01T00:00:00+03:00', to: null, timezone: 'GMT+0300' }],
    (v?: Value) => v!.value.date >= '2024-02-01',
  ],
  [
    'phone',
    'contact',
    'main_phone',
    'terms',
    [{ code_id: '+7', phone: 91 }],
    (v?: Value) => v!.value.startsWith('91'),
  ],
  [
    'city',
    'external-object',
    'address',
    'terms',
    [{ region: [2], geo: [{ type: 'city', id: 2 }] }],
    (v?: Value) => v!.location.full_address_text.includes('Санкт-Петербург'),
  ],
  [
    'street',
    'object-realty',
    'address',
    'terms',
    [{ geo: [{ type: 'street', id: 1001 }] }],
    (v?: Value) => Boolean(v?.location.full_address_text.includes('Тверская улица')),
  ],
] as const)(
  'filter by %s, and by all but it',
  async (_, alias, external_id, structure_type, values, fits) => {
    const entry = { external_id, structure_type, values };
    const found = await search(alias, [entry], { limit: 15 });
    expect(found.data.length).toBeGreaterThan(0);
    expect(found.data.every((record: never) => fits(first(record, external_id)))).toBe(true);
    const others = await search(alias, [{ ...entry, invert: true }], { limit: 15 });
    expect(others.data.some((record: never) => fits(first(record, external_id)))).toBe(false);
    expect(found.meta.filtered + others.meta.filtered).toBe(found.meta.total);
  },
);

test.each([
  ['an address without a place', 'deal', { external_id: 'lawAddress', values: [{ geo: [] }] }],
  ['its opposite', 'deal', { external_id: 'lawAddress', values: [{ geo: [], region: [] }], invert: true }],
  ['a blank text', 'object-realty', { external_id: 'description', values: [null] }],
])('%s asks for nothing', async (_, alias, entry) => {
  const { meta } = await search(alias, [{ structure_type: 'terms', ...entry }], { type_search: 'meta' });
  expect(meta.filtered).toBe(meta.total);
});

test.each([
  ['an unknown field', { external_id: 'colour', structure_type: 'terms', values: [1] }, 'colour'],
  [
    'a relation without id',
    { external_id: 'agent', structure_type: 'terms', values: [{ type: 'users' }] },
    'filters',
  ],
  ['an entry that is null', null, 'filters'],
  ['a wrong structure', { external_id: 'agent', structure_type: 'list', values: [] }, 'agent'],
])('%s is refused', async (_, entry, field) => {
  const reply = await ask('POST', '/eav/bid/search', { filter_values: { filters: [entry] } });
  expect(reply.status).toBe(422);
  expect(Object.keys(reply.body.errors)).toEqual([field]);
});

test('pages of a sorted list hold every record once, those without a value last', async () => {
  const filters = [{ external_id: 'need', structure_type: 'terms', values: [{ type: 'need', id: 3 }] }];
  const filter_values = { filters, sort_by: 'date_next_contact', sort_direction: 'asc' };
  const pages = [];
  for (let offset = 0; ; offset += 100) {
    const { data } = (await ask('POST', '/eav/bid/search', { filter_values, offset, limit: 100 })).body;
    pages.push(...data);
    if (data.length < 100) break;
  }
  const { total, filtered } = (await search('bid', filters, { type_search: 'meta' })).meta;
  expect(total).toBeGreaterThanOrEqual(1000);
  expect(new Set(pages.map(({ id }) => id)).size).toBe(filtered);
  const dates = pages.map((record) => first(record, 'date_next_contact')?.value.date ?? '9');
  expect(dates).toEqual([...dates].sort());
});

test('counts and sums by group', async () => {
  const group = async (alias: string, group_by: unknown) =>
    (
      await ask('POST', `/eav/${alias}/search`, {
        type_search: 'aggregate',
        filter_values: { filters: [], group_by },
      })
    ).body.data;
  const needs = await group('bid', { field: 'need', aggregate: ['count'] });
  const { meta } = await search('bid', [], { type_search: 'meta' });
  expect(needs.reduce((sum: number, row: { aggregate_count: number }) => sum + row.aggregate_count, 0)).toBe(
    meta.total,
  );
  expect(needs[0].value.values[0].id).toEqual(expect.any(Number));
  const months = await group('deal', {
    field: { external_id: 'dateDeal', options: 'monthly' },
    aggregate: [{ function: 'sum', arg: 'feePlan' }],
  });
  expect(months[0]).toMatchObject({
    aggregate_value_from: expect.stringMatching(/^\d{4}-\d\d-01$/),
    aggregate_sum_feePlan: expect.any(Number),
  });
});

test('a map gets counts from afar and single offers from near', async () => {
  const init = (await ask('GET', '/eav/object-realty/init')).body.data;
  const address = init.templates[0].fields.find(
    ({ external_id }: { external_id: string }) => external_id === 'address',
  );
  const map = (rest: object) =>
    search('object-realty', [], { type_search: 'cluster', attribute_id: address.field_id, ...rest });
  const far = (await map({ zoom: 5 })).data;
  expect(far.offers).toEqual([]);
  expect(far.clusters[0]).toMatchObject({
    lat: expect.any(Number),
    lng: expect.any(Number),
    count: expect.any(Number),
  });
  const near = (await map({ zoom: '16', bbox: '55.76,37.59,55.78,37.62' })).data;
  expect(near.clusters).toEqual([]);
  const listed = await search('object-realty', [], { type_search: 'bbox', bbox: '55.76,37.59,55.78,37.62' });
  expect(near.offers.map(({ id }: { id: number }) => id).sort()).toEqual(
    listed.data.map(({ id }: { id: number }) => id).sort(),
  );
});

test('a list is left as it was found: for its user alone', async () => {
  const value = [{ external_id: 'need', structure_type: 'terms', values: [{ type: 'need', id: 3 }] }];
  const view_state = { need: { value: [{ id: 3 }], invert: false } };
  const sort_value = { active: 'id', direction: 'asc', label: 'ID, по возрастанию' };
  expect(
    (
      await ask('POST', '/eav/bid/save-settings', {
        filter_values: { filters: value },
        filter_view_state: {},
      })
    ).status,
  ).toBe(422);
  await ask('POST', '/eav/bid/save-settings', {
    filter_values: value,
    filter_view_state: view_state,
    sort_value,
  });
  const { settings } = (await ask('GET', '/eav/bid/init')).body.data;
  expect(settings.current_filter).toEqual({ value, view_state, sort_value });
  expect((await ask('GET', '/eav/deal/init')).body.data.settings.current_filter).toBeUndefined();
});

test('an empty list of ids finds no record', async () => {
  const ids = (values: number[]) => search('bid', [{ external_id: 'id', structure_type: 'terms', values }]);
  expect([(await ids([])).data.length, (await ids([3, 4])).data.length]).toEqual([0, 2]);
});
