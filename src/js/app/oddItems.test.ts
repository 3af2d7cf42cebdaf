/** @jest-environment node */
import { AbstractFieldResultContactsFormController } from '@/configs/bid/results/AbstractFieldResultContactsFormController';
import { BidAdLinksPluginModel } from '@/configs/object-realty/adLinks';
import { EavModelTaskListModel } from '@/configs/task/EavModelTaskListModel';
import { TaskDetailsNl } from '@/configs/task/requests';
import { mergeSuggestions } from '@/eav/filters/address/useEavSuggestionAddress';
import { EavSearchListNetworkLayer } from '@/eav/requests';
import { readGroups } from '@/pages/favorites/FavoriteFilter';
import { dataConverter } from '@/pages/mortgage/calculator/CalculatorForm';
import { NotificationsNetworkLayer } from '@/pages/notifications/stores/requests';
import { CrashAnalyticsService } from '@/services/analytics';
import { NetworkService } from '@/services/network';
import { InitializeDataStore } from '@/stores/initializeData/InitializeDataStore';

/** Lets the platform answer the next request with this. */
const answered = (reply: unknown) =>
  jest.spyOn(NetworkService.prototype, 'fetch').mockResolvedValueOnce(reply as never);

function sessionOf(list: unknown[]) {
  const store = new InitializeDataStore();
  const records = { data: list };
  const applications = { bid: list[0], odd: list[1] };
  store.setInitData({ position: records, companies: records, applications } as never);
  return [store.positions.size, store.companies.size, store.applicationMapByAlias.size];
}

const place = { id: 1, fullName: 'Казань' };

test.each<{ what: string; good: object; read(list: never[]): unknown; left?: unknown }>([
  { what: 'start data', good: { id: 1, type: 'Bid' }, read: sessionOf, left: [1, 1, 1] },
  {
    what: 'the results of contacts',
    good: { id: 1, result: 'Перезвонить' },
    read: (resultContacts) =>
      new AbstractFieldResultContactsFormController({ resultContacts }).store.selectedItems.length,
  },
  { what: 'choices of the calculator', good: { id: 1 }, read: (list) => dataConverter(list).length },
  { what: 'groups of favourites', good: { type: 'A\\Bid', counter: 1 }, read: readGroups, left: [] },
  {
    what: 'groups of notifications',
    good: { alias: 'bid', title: 'Заявки', count: 1 },
    read: async (groups) => {
      answered({ data: { groups } });
      return (await new NotificationsNetworkLayer().getNotifications({} as never)).groups.length;
    },
  },
  {
    what: 'adverts',
    good: { id: 1 },
    read: async (data) => {
      answered({ data });
      return (await new BidAdLinksPluginModel().fetchBidAddLinks({ cardId: 1 })).data.length;
    },
  },
  {
    what: 'tabs of tasks',
    good: { id: 'my' },
    read: async (data) => {
      answered({ data });
      return (await new TaskDetailsNl().fetchTaskDetails()).data.length;
    },
  },
  {
    what: "a record's tasks",
    good: { id: 1, finish_date_planned: '2024-03-05 10:00:00' },
    read: async (data) => {
      answered({ data, meta: { total: 2 } });
      const model = new EavModelTaskListModel({ relation_alias: 'bid', relation_id: 1 });
      await model.handleDownloadPage({ offset: 0 });
      return model.tasks.length;
    },
  },
  {
    what: 'places for a typed text',
    good: place,
    read: (items) => {
      const suggestions = { cities: { items }, undergrounds: { items: null as never } };
      return mergeSuggestions({ data: { sortOrder: ['cities', 'undergrounds'], suggestions } }, [])[0]?.data
        .length;
    },
  },
])('one odd item takes nothing else from $what', async ({ good, read, left = 1 }) => {
  jest.spyOn(CrashAnalyticsService, 'reportError').mockImplementation(() => {});
  expect(await read([good, null] as never[])).toEqual(left);
});

test('a search whose answer has no records has failed, and has not found nothing', async () => {
  const search = new EavSearchListNetworkLayer({ app: 'bid' });
  answered({ meta: {} });
  await expect(search.search()).rejects.toThrow('Не удалось прочитать ответ сервера');
  answered({ data: null });
  expect(await search.search()).toEqual({ data: null });
});
