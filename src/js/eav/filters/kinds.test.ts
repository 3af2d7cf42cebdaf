/** @jest-environment node */

import type { StackSectionsItemsStore } from '@/components/selection';
import type { AbstractFilterFieldPhoneFormController, AbstractFilterFormController } from '@/eav/forms';
import { FilterRelationItemsNetworkService } from '@/eav/relations';
import { EavSearchListNetworkLayer } from '@/eav/requests';
import { api_eav_endpoint, api_endpoint, NetworkService } from '@/services/network';
import { dayjs } from '@/utils/dates';
import { openFilter } from '../../../../test/unit/openFilter';
import { signedInPlatform } from '../../../../test/unit/platform';
import type { AbstractFilterFieldAddressFormController } from './address/AbstractFilterFieldAddressFormController';
import type { AbstractFilterFieldDateFormController } from './date/AbstractFilterFieldDateFormController';
import type { AbstractFilterFieldNumberFormController } from './number/AbstractFilterFieldNumberFormController';
import type { AbstractFilterFieldRelationFormController } from './relation/AbstractFilterFieldRelationFormController';
import type { FilterBlocksOfFilterFieldsStore, GeocodedAddress, PlaceItem } from './store';
import type { AbstractFieldTextFormController } from './text/AbstractFieldTextFormController';

beforeAll(() => signedInPlatform('company@example.ru'));

const ask = <Reply>(path: string, request: { params?: Record<string, string | number>; body?: unknown }) =>
  new NetworkService().fetch<Reply>({
    url: path,
    method: request.body ? 'POST' : 'GET',
    ...request,
  });

const save = (alias: string, store: FilterBlocksOfFilterFieldsStore) =>
  ask(`${api_eav_endpoint}/${alias}/save-settings`, {
    body: {
      filter_values: store.getFilterValuesToSave(),
      filter_view_state: store.getFilterViewState(),
    },
  });

interface Case<C> {
  case: string;
  alias: string;
  field: string;
  choose(controller: C): void | Promise<void>;
  values: unknown;
  viewState?: unknown;
  text: string;
  /** False where no sample record has a value in the field. */
  finds?: boolean;
}
const of = <C extends AbstractFilterFormController>(given: Case<C>) =>
  given as unknown as Case<AbstractFilterFormController>;

type Choice = AbstractFilterFormController<StackSectionsItemsStore<unknown>>;
const keys =
  (...chosen: string[]) =>
  ({ store }: Choice) =>
    store.setKeys(chosen);

async function suggested(query: string, kind: 'cities' | 'undergrounds'): Promise<PlaceItem> {
  const { data } = await ask<{ data: { suggestions: Record<typeof kind, { items: PlaceItem[] }> } }>(
    `${api_endpoint}/geo-suggest/suggest`,
    { params: { query, regionId: 3 } },
  );
  return data.suggestions[kind].items[0]!;
}

async function geocoded(request: string): Promise<GeocodedAddress> {
  type Hit = { title: string; kind: string; coordinates: [number, number]; meta: unknown; text: string };
  const url = `${api_endpoint}/geo-suggest`;
  const { data } = await ask<{ data: Hit[] }>(`${url}/geocode-cached`, { params: { request } });
  const { title, kind, coordinates, meta } = data[0]!;
  const [lng, lat] = coordinates;
  const body = { address: title, title, kind, lat, lng, meta };
  const found = await ask<{ data: GeocodedAddress }>(`${url}/geocode-for-search`, { body });
  return { ...found.data, geoCachedInfo: data[0] };
}

const isSet = { special: 'is_set' };

test.each([
  of<Choice>({
    case: 'markers',
    alias: 'bid',
    field: 'marker_id',
    choose: keys('1', '7'),
    values: [1, 7],
    viewState: { value: [1, 7], inverted: false },
    text: 'Зеленый, Красный',
  }),
  of<Choice>({
    case: 'any marker',
    alias: 'bid',
    field: 'marker_id',
    choose: keys('is_set'),
    values: [isSet],
    text: 'Имеет значение',
  }),
  of<Choice>({
    case: 'statuses',
    alias: 'bid',
    field: 'status_id',
    choose: keys('605', 'open'),
    values: [605, { special: 'open' }],
    viewState: { value: [605, { special: 'open' }], inverted: false },
    text: 'Сделка завершена, Все открытые',
  }),
  of<Choice>({
    case: 'categories',
    alias: 'bid',
    field: 'type_client',
    choose: keys('1', 'not_set'),
    values: [1, { special: 'not_set' }],
    viewState: { value: [1, { special: 'not_set' }], inverted: false },
    text: 'Собственник, Не задано',
  }),
  of<Choice>({
    case: 'yes',
    alias: 'bid',
    field: 'like_mortgage',
    choose: keys('true'),
    values: [true],
    viewState: [true],
    text: 'Да',
  }),
  of<AbstractFilterFieldRelationFormController>({
    case: 'people, special ones among them',
    alias: 'bid',
    field: 'agent',
    async choose(controller) {
      const found = await new FilterRelationItemsNetworkService(controller).search('Соколова');
      const [person] = found.find(({ alias }) => alias === 'users')!.data;
      controller.store.setKeys(['myself']);
      controller.store.pushItem(controller.parseRecord(person!));
    },
    values: [{ special: 'myself' }, { id: expect.any(Number), type: 'users' }],
    text: expect.stringMatching(/^Я сам\(а\), .*Соколова/),
  }),
  of<AbstractFilterFieldRelationFormController>({
    case: 'all but some of the template’s choices',
    alias: 'bid',
    field: 'need',
    choose(controller) {
      controller.store.setKeys(['3']);
      controller.setInverted(true);
    },
    values: [{ id: 3, type: 'need' }],
    viewState: { value: [expect.objectContaining({ id: 3, text: 'Купить' })], invert: true },
    text: 'Купить',
  }),
  of<AbstractFilterFieldRelationFormController>({
    case: 'a record that is often referred to',
    alias: 'bid',
    field: 'agent',
    async choose({ popularRelationService, store }) {
      await popularRelationService!.fetchData();
      store.setSelectedItems([popularRelationService!.data[0]!.data[0]!]);
    },
    values: [{ id: expect.any(Number), type: 'users' }],
    text: expect.any(String),
  }),
  of<AbstractFilterFieldRelationFormController>({
    case: 'a record that is saved as a bare reference',
    alias: 'bid',
    field: 'external_kicker',
    async choose(controller) {
      const [found] = await new FilterRelationItemsNetworkService(controller).search('Куз');
      controller.store.setSelectedItems([controller.parseRecord(found!.data[0]!)]);
    },
    values: [{ id: expect.any(Number), type: 'contact' }],
    viewState: { value: [expect.any(Number)] },
    text: expect.stringContaining('Куз'),
    finds: false,
  }),
  of<AbstractFilterFieldDateFormController>({
    case: 'a closed span',
    alias: 'bid',
    field: 'created_at',
    choose: ({ store }) =>
      store.setTimeRange({ start: dayjs('2024-01-01T21:00:00Z'), end: dayjs('2024-02-01T20:59:59Z') }),
    values: [{ from: '2024-01-02T00:00:00+03:00', to: '2024-02-01T23:59:59+03:00', timezone: 'GMT+0300' }],
    viewState: { from: '2024-01-02T00:00:00+03:00', to: '2024-02-01T23:59:59+03:00', timezone: 'GMT+0300' },
    text: expect.stringContaining('02.01.2024'),
  }),
  of<AbstractFilterFieldDateFormController>({
    case: 'everything before a day',
    alias: 'bid',
    field: 'created_at',
    choose: ({ store }) => store.setTimeRange({ end: dayjs('2024-02-01T20:59:59Z') }),
    values: [{ from: null, to: '2024-02-01T23:59:59+03:00', timezone: 'GMT+0300' }],
    text: expect.stringContaining('... '),
  }),
  of<AbstractFieldTextFormController>({
    case: 'a text',
    alias: 'bid',
    field: 'note',
    choose: ({ store }) => store.setValue('а'),
    values: ['а'],
    viewState: ['а'],
    text: 'а',
  }),
  of<AbstractFilterFieldNumberFormController>({
    case: 'a range of money',
    alias: 'bid',
    field: 'shaft_plan',
    choose({ store }) {
      store.from.setValue('100000,5');
      store.to.setValue('300000 руб');
    },
    values: [{ from: 100000.5, to: 300000 }],
    viewState: { from: 100000.5, to: 300000 },
    text: '100 000,5 - 300 000',
  }),
  of<AbstractFilterFieldNumberFormController>({
    case: 'a range with an open end',
    alias: 'bid',
    field: 'quantity_views',
    choose: ({ store }) => store.to.setValue('5'),
    values: [{ to: 5 }],
    viewState: { to: 5 },
    text: '... - 5',
  }),
  of<AbstractFilterFieldNumberFormController>({
    case: 'one number',
    alias: 'bid',
    field: 'days_in_work',
    choose: ({ store }) => store.from.setValue('12'),
    values: [12],
    viewState: [12],
    text: expect.any(String),
  }),
  of<AbstractFilterFieldPhoneFormController>({
    case: 'a phone',
    alias: 'contact',
    field: 'main_phone',
    choose: ({ store }) => store.selectedItems[0]!.setValue('91'),
    values: [{ code_id: '+7', phone: 91 }],
    text: expect.any(String),
  }),
  of<AbstractFilterFieldAddressFormController>({
    case: 'a city',
    alias: 'external-object',
    field: 'address',
    choose: async (controller) => controller.choose(await suggested('Санкт', 'cities')),
    values: [{ region: [expect.any(Number)], geo: [{ type: 'city', id: expect.any(Number) }] }],
    viewState: expect.objectContaining({ locationName: expect.stringContaining('Санкт'), tagsSource: [] }),
    text: expect.stringContaining('Санкт-Петербург'),
  }),
  of<AbstractFilterFieldAddressFormController>({
    case: 'a metro station',
    alias: 'object-realty',
    field: 'address',
    choose: async (controller) => controller.choose(await suggested('Таганск', 'undergrounds')),
    values: [{ geo: [{ type: 'underground', id: expect.any(Number) }] }],
    viewState: expect.objectContaining({ locationName: 'Россия' }),
    text: expect.stringContaining('Таганская'),
  }),
  of<AbstractFilterFieldAddressFormController>({
    case: 'a street',
    alias: 'object-realty',
    field: 'address',
    choose: (controller) => controller.chooseFound(geocoded('Москва Тверская улица')),
    values: [{ region: [expect.any(Number)], geo: [{ type: 'street', id: expect.any(Number) }] }],
    viewState: expect.objectContaining({ tagsSource: [expect.objectContaining({ view: 'default' })] }),
    text: expect.stringContaining('Тверская'),
  }),
])('$case: searched, saved and shown again as chosen', async (given) => {
  const { alias, field, choose, values, viewState, text, finds = true } = given;
  const store = await openFilter(alias);
  store.clear();
  const controller = store.mapFields.get(field)!;
  await choose(controller);
  expect(controller.getFilterValues()).toEqual(values);
  if (viewState) expect(controller.getFilterViewState()).toEqual(viewState);
  expect(controller.text).toEqual(text);

  const count = async () => {
    const layer = new EavSearchListNetworkLayer({ app: alias, type_search: 'meta' });
    return (await layer.search({ filters: store.getFilterValues() })).meta;
  };
  const { filtered, total } = await count();
  if (finds) expect([filtered > 0, filtered < total]).toEqual([true, true]);
  else expect(filtered).toBe(0);

  const asSent = (filter: FilterBlocksOfFilterFieldsStore) =>
    JSON.parse(JSON.stringify([filter.getFilterValues(), filter.getFilterViewState()]));
  // Twice, since a restored choice must be saved as well as a new one.
  for (const previous of [store, undefined]) {
    await save(alias, previous ?? (await openFilter(alias)));
    const again = (await openFilter(alias)).getClone();
    const same = again.mapFields.get(field)!;
    if ('loadTitles' in same) await (same as AbstractFilterFieldRelationFormController).loadTitles();
    expect(asSent(again)).toMatchObject(asSent(store));
    expect([same.text, same.invert]).toEqual([controller.text, controller.invert]);
  }

  controller.clear();
  expect((await count()).filtered).toBe(total);
});

test('a saved "today" is searched for as this day, and stays "today" until another day is chosen', async () => {
  const today = { from: '-0dr', to: '-0dr', timezone: 'GMT+0300' };
  const created = { external_id: 'created_at', structure_type: 'range', values: [today] };
  const saved = { filter_values: [created], filter_view_state: { created_at: { label: 'Сегодня' } } };
  await ask(`${api_eav_endpoint}/bid/save-settings`, { body: saved });
  const store = (await openFilter('bid')).getClone() as FilterBlocksOfFilterFieldsStore;
  expect(store.getFilterValues()).toMatchObject([{ values: [{ from: expect.stringMatching(/T00:00:00/) }] }]);
  expect(store.getFilterValuesToSave()).toEqual([created]);
  expect(store.getFilterViewState()).toEqual(saved.filter_view_state);

  const date = store.mapFields.get('created_at') as AbstractFilterFieldDateFormController;
  const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.parse('2026-12-31T23:40:00+03:00'));
  store.followDay();
  clock.mockReturnValue(Date.parse('2027-01-01T09:00:00+03:00'));
  store.followDay();
  clock.mockRestore();
  expect(date.text).toBe('01.01.2027 00:00  -  01.01.2027 23:59');
  expect(store.getFilterValuesToSave()).toEqual([created]);

  const [start, end] = [dayjs('2024-01-01T00:00:00+03:00'), dayjs('2024-01-31T23:59:00+03:00')];
  date.store.setTimeRange({ start, end });
  store.followDay();
  expect(store.getFilterValuesToSave()).toEqual(store.getFilterValues());
  date.clear();
  expect([store.getFilterValuesToSave(), store.getFilterViewState()]).toEqual([[], {}]);
});
