/** @jest-environment node */
import { PaginationHelper } from '@/eav/requests';
import { mainUserInfoStore } from '@/stores/mainUserInfo';
import { dayjs } from '@/utils/dates';
import { signedInPlatform } from '../../../../../test/unit/platform';
import { ratingPeriodsOf } from './periods';
import { SCOPES } from './RatingSource';
import { AgentRatingWidgetService, AgentShaftRatingWidgetService } from './sources';

jest.mock('@/services/toasts');

test.each([
  ['2024-03-31', 'month', 'previos', '2024-02-01 2024-02-29 2024-01-01 2024-01-31'],
  ['2024-05-14', 'quarter', 'current', '2024-04-01 2024-06-30 2024-01-01 2024-03-31'],
  ['2024-06-30', 'half-year', 'current', '2024-01-01 2024-06-30 2023-07-01 2023-12-31'],
  ['2024-07-01', 'half-year', 'current', '2024-07-01 2024-12-31 2024-01-01 2024-06-30'],
  ['2024-05-14', 'half-year', 'previos', '2023-07-01 2023-12-31 2023-01-01 2023-06-30'],
  ['2024-12-31', 'year', 'previos', '2023-01-01 2023-12-31 2022-01-01 2022-12-31'],
] as const)('on %s, the %s that is %s', (today, kind, type, days) => {
  const periods = ratingPeriodsOf(dayjs(today))
    .find(({ key }) => key === kind)!
    .getRatingPeriod(type);
  expect(periods.flatMap(Object.values).join(' ')).toBe(days);
});

test('a user without an office asks for the score of office -1, and has no scopes of turnover', async () => {
  const { control } = await signedInPlatform();
  expect(mainUserInfoStore.office).toBeUndefined();
  const score = new AgentRatingWidgetService();
  score.onSelectedTab(SCOPES[2]!);
  await new PaginationHelper(score.paginationProps).refresh();
  const terms = (external_id: string, value: unknown) => ({
    external_id,
    structure_type: 'terms',
    values: [value],
  });
  expect(control.requests('/eav/user/search')[0]!.body).toEqual({
    filter_values: {
      filters: [
        terms('roles', { type: 'role', id: 3 }),
        terms('active', true),
        terms('place_office', { special: 'is_set' }),
        terms('office', { type: 'office', id: -1 }),
      ],
      sort_by: 'place_office',
      sort_direction: 'asc',
    },
    limit: 20,
    offset: 0,
  });
  expect(new AgentShaftRatingWidgetService().tabs).toEqual([]);
});

test('places are read from numbers and texts, 0 is none, and a late answer to an older question is dropped', async () => {
  const { control } = await signedInPlatform();
  const item = (id: number, ...places: unknown[]) => ({
    structure: { id },
    periods: places.map((place) => ({ place })),
  });
  control.answer('/rating/search', { delay: 30 });
  control.answer('/rating/search', {
    status: 200,
    body: { data: [item(1, '5', '3'), item(2, 6, 0), item(3, 7)] },
  });
  const turnover = new AgentShaftRatingWidgetService();
  const pages = new PaginationHelper(turnover.paginationProps);
  await Promise.all([pages.refresh(), pages.refresh()]);
  expect(turnover.data.map(({ place, old_place }) => [place, old_place])).toEqual([
    [5, 3],
    [6, undefined],
    [7, undefined],
  ]);
  expect(turnover.data[0]).toMatchObject({
    fio: 'Без имени',
    jobPosition: 'Без должности',
    company: 'Без компании',
  });
});

test('after a failure the rows stay, unless they are those of another scope', async () => {
  const { control } = await signedInPlatform();
  const source = new AgentRatingWidgetService();
  const pages = new PaginationHelper(source.paginationProps);
  await pages.refresh();
  control.answer('/user/search', 422, 2);
  await expect(pages.refresh()).rejects.toBeDefined();
  expect(source.data).toHaveLength(20);
  source.onSelectedTab(source.tabs[1]!);
  await expect(pages.refresh()).rejects.toBeDefined();
  expect(source.data).toEqual([]);
});
