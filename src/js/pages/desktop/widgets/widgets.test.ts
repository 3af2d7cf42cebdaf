/** @jest-environment node */
import { RoleName } from '@/stores/user';
import { dayjs } from '@/utils/dates';
import { signedInPlatform } from '../../../../../test/unit/platform';
import { roleScopeOf } from '../widget/roleScope';
import { MyBidWidgetModel } from './bids/MyBidWidgetModel';
import { DateColorfulTagModel, EDateColorfulTagSpecificFormat as Day } from './deals/DateColorfulTagModel';
import { deg } from './newClients/deg';
import { NewClientsBannerWidgetModel } from './newClients/NewClientsBannerWidgetModel';
import { PlanWidgetService } from './plan/PlanWidgetService';
import { MyTasksWidgetModel } from './tasks/MyTasksWidgetModel';

jest.mock('@/services/toasts');
afterEach(() => jest.useRealTimers());

const ok = (body: unknown) => ({ status: 200, body });

test.each([
  [[RoleName.Head_office, RoleName.Agent], 'myself'],
  [[RoleName.Head_office, RoleName.Administrator], 'my_company'],
  [[RoleName.Head_company], 'my_company'],
  [[RoleName.Head_department, RoleName.Head_office], 'my_office'],
  [[RoleName.Head_department], 'my_department'],
  [[RoleName.Lawyer], 'myself'],
])('the roles %j have the scope %s', (roles, scope) => {
  expect(roleScopeOf({ hasRole: (role) => roles.some((one) => one === role) })).toBe(scope);
});

test('a widget that has not asked yet does not say that it has nothing', () => {
  const { fetching } = new PlanWidgetService('Europe/Moscow');
  expect([new MyBidWidgetModel().loading, new MyTasksWidgetModel().loading, fetching]).toEqual([
    true,
    true,
    true,
  ]);
});

describe('bids', () => {
  const SEARCH = '/eav/bid/search';
  const row = (id: number, aggregate_count?: number) => ({ value: { values: [{ id }] }, aggregate_count });

  test('four aggregates carry their days, the open statuses and the role', async () => {
    const { control } = await signedInPlatform('office@example.ru');
    await new MyBidWidgetModel('my_office').loadData();
    const days = [
      [null, '-1dr'],
      ['-0dr', '-0dr'],
      ['+1dr', '+1dr'],
      ['+2dr', null],
    ];
    expect(control.requests(SEARCH).map(({ body }) => body)).toEqual(
      days.map(([from, to]) => ({
        filter_values: {
          filters: [
            {
              external_id: 'date_next_contact',
              structure_type: 'range',
              values: [{ from, to, timezone: 'Etc/GMT-3' }],
            },
            { external_id: 'status_id', structure_type: 'terms', values: [600, 602, 603, 604] },
            { external_id: 'agent', structure_type: 'terms', values: [{ special: 'my_office' }] },
          ],
          sort_direction: 'desc',
          sort_by: 'aggregate_title',
          group_by: { field: 'need', aggregate: ['count'] },
        },
        no_summary: true,
        type_search: 'aggregate',
      })),
    );
  });

  test('needs add up to their groups, odd rows to nothing, and an empty bucket has no card', async () => {
    const { control } = await signedInPlatform();
    control.answer(SEARCH, ok({ data: [row(9, 5), { aggregate_count: 5 }, row(1)] }), 2);
    control.answer(SEARCH, ok({ data: [row(1, 2), row(2, 1), row(3, 10), row(4, 20)] }));
    control.answer(SEARCH, ok({ data: [row(4, 7)] }));
    const model = new MyBidWidgetModel();
    await model.loadData();
    expect(model.data.map((card) => [card.title, card.buyersCount, card.sellersCount])).toEqual([
      ['Завтра', 3, 30],
      ['Позже', 0, 7],
    ]);
    expect(model.emptyHeaderVisible).toBe(true);
  });

  test('only an empty answer invites to create a bid; a failure ends the loading and keeps the cards', async () => {
    const { control } = await signedInPlatform();
    const model = new MyBidWidgetModel();
    control.answer(SEARCH, 500, 4);
    await model.loadData();
    expect(model).toMatchObject({ loading: false, creatorFormPanelVisible: false });

    control.answer(SEARCH, ok({ data: [] }), 4);
    await model.loadData();
    expect(model.creatorFormPanelVisible).toBe(true);

    await model.loadData();
    const cards = model.data;
    control.answer(SEARCH, 500, 4);
    await model.loadData();
    expect(cards).not.toEqual([]);
    expect(model.data).toBe(cards);
  });

  test('a load that a newer one overtook does not end the loading', async () => {
    const { control } = await signedInPlatform();
    const model = new MyBidWidgetModel();
    control.answer(SEARCH, 500, 4);
    control.answer(SEARCH, { delay: 50 }, 4);
    const [older, newer] = [model.loadData(), model.loadData()];
    await older;
    expect(model.loading).toBe(true);
    await newer;
    expect(model).toMatchObject({ loading: false, firstQuery: false });
  });
});

describe('tasks', () => {
  async function withTasks(total: number) {
    const { control } = await signedInPlatform();
    control.answer('/task/details', ok({ data: [{ id: 'my', total, filter: { filter_values: {} } }] }), 9);
    for (let first = 0; first <= total; first += 10) {
      const length = Math.min(10, total - first);
      control.answer(
        '/task/search',
        ok({ data: Array.from({ length }, (_, at) => ({ id: first + at + 1 })) }),
      );
    }
    return control;
  }

  test.each([
    { total: 0, shown: [0], searches: 1 },
    { total: 4, shown: [4], searches: 1 },
    { total: 8, shown: [6, 8], searches: 1 },
    { total: 25, shown: [6, 20, 25], searches: 3 },
  ])('of $total tasks, the button shows $shown and then goes', async ({ total, shown, searches }) => {
    const control = await withTasks(total);
    const model = new MyTasksWidgetModel();
    await model.refresh();
    const seen = [model.data.length];
    while (!(model.showAll && model.lastPage) && seen.length < 9) {
      await model.nextPage();
      seen.push(model.data.length);
    }
    expect(seen).toEqual(shown);
    expect(control.requests('/task/search')).toHaveLength(searches);
    expect(control.requests('/task/search')[0]!.body).toEqual({
      filter_values: { filters: [], sort_direction: 'asc', sort_by: 'finish_date_planned' },
      offset: 0,
      limit: 10,
    });
  });

  test('whoever has made a record finds as many tasks unfolded as before', async () => {
    const control = await withTasks(19);
    const model = new MyTasksWidgetModel();
    await model.refresh();
    await model.nextPage();
    control.answer('/task/search', ok({ data: Array.from({ length: 19 }, (_, at) => ({ id: at + 2 })) }));
    control.answer('/task/search', ok({ data: [] }));
    const renewed = model.refresh(true);
    expect([model.loading, model.data.length]).toEqual([false, 19]);
    await renewed;
    expect(model.data.map(({ id }) => id)).toEqual(Array.from({ length: 19 }, (_, at) => at + 2));
  });

  test('tasks that were ticked off make the next page skip none', async () => {
    const control = await withTasks(25);
    const model = new MyTasksWidgetModel();
    await model.refresh();
    for (const task of model.data.slice(0, 3)) task.setCompleted(true);
    model.data[0]!.setCompleted(false);
    await model.nextPage();
    await model.nextPage();
    expect(control.requests('/task/search').map(({ body }) => body)).toMatchObject([
      { offset: 0 },
      { offset: 8 },
      { offset: 18 },
    ]);
  });

  test('without the details nothing is searched until the button asks again; later the known filter serves', async () => {
    const { control } = await signedInPlatform();
    const model = new MyTasksWidgetModel();
    control.answer('/task/details', 500);
    await model.refresh();
    expect(model).toMatchObject({ loading: false, data: [] });
    await model.nextPage();
    control.answer('/task/details', 500);
    await model.refresh();
    const [first, second] = control.requests('/task/search');
    expect(second!.body).toEqual(first!.body);
    expect(model.data).toHaveLength(6);
  });
});

test.each([false, true])(
  'after a failure the banner hides until a count succeeds, unless it was unseen (%s)',
  async (isQuiet) => {
    const { control } = await signedInPlatform();
    const model = new NewClientsBannerWidgetModel();
    await model.loadData();
    expect(model.bannerVisible).toBe(true);
    control.answer('/bid/search', 500);
    const loading = model.loadData(isQuiet);
    expect(model.bannerVisible).toBe(isQuiet);
    await loading;
    expect(model.bannerVisible).toBe(isQuiet);
    await model.loadData();
    expect(model.bannerVisible).toBe(true);
  },
);

test('the date of a deal is named by the day on which it is shown', () => {
  const tag = new DateColorfulTagModel({
    date: dayjs('2024-03-06T12:00'),
    format: 'DATE_DOTS',
    specificFormats: [Day.TODAY, Day.TOMORROW],
  });
  const titles = ['04', '05', '06', '07'].map((day) => {
    jest.useFakeTimers({ now: new Date(`2024-03-${day}T00:01`) });
    return tag.title;
  });
  expect(titles).toEqual(['06.03.2024', 'Завтра', 'Сегодня', '06.03.2024']);
});

test.each([
  [0, [0.5, 1, 0.5, 0]],
  [405, [0, 1, 1, 0]],
  [150, [0.2113, 0, 0.7887, 1]],
  [-90, [1, 0.5, 0, 0.5]],
])('a gradient of %i°', (angle, ends) => {
  const { start, end } = deg(angle);
  expect([start.x, start.y, end.x, end.y]).toEqual(ends.map((at) => expect.closeTo(at, 4)));
});
