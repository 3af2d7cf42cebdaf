/** @jest-environment node */
import { dayjs } from '@/utils/dates';
import { TimeStore } from './TimeStore';

// 26 December 2025, 22:30 in UTC: already the 27th three hours further east.
const now = new Date('2025-12-26T22:30:00Z');
const at = (iso: string) => dayjs(iso);

beforeEach(() => jest.useFakeTimers({ now }));
afterEach(() => jest.useRealTimers());

test('a store without a zone writes in the default one, cut to seconds', () => {
  const store = new TimeStore({ time: at('2025-01-05T07:00:00.750Z') });
  expect(store.offset).toBe('+03:00');
  expect(store.getText('DD.MM.YYYY HH:mm')).toBe('05.01.2025 10:00');
  expect(store.time!.millisecond()).toBe(0);
});

test('an empty store has its empty answers', () => {
  const store = new TimeStore();
  expect(store).toMatchObject({ isEmpty: true, timeAsDate: undefined, localTimeWithOffset: undefined });
  expect([store.getText('HH:mm'), store.getText('HH:mm', '')]).toEqual(['...', '']);
  expect([store.getDiffTypeOfToday(), store.isBeforeToday()]).toEqual([undefined, undefined]);
  expect(store.diffTimeZoneOffsetInMinutesFormSystemTime).toBe(0 - dayjs().utcOffset());
});

test.each([
  { zone: 'Etc/GMT-3', day: '2025-01-05T21:30:00Z', expected: '2025-01-06T14:30:00+03:00' },
  { zone: 'Asia/Yekaterinburg', day: '2025-01-05T20:30:00Z', expected: '2025-01-06T16:30:00+05:00' },
  // The clocks change between the two days; the time on the wall stays.
  { zone: 'Europe/Berlin', day: '2025-07-05T12:00:00Z', expected: '2025-07-05T12:30:00+02:00' },
])('a new day keeps the time of day in $zone', ({ zone, day, expected }) => {
  const store = new TimeStore({ time: at('2025-01-01T11:30:00Z'), userTimeZone: zone });
  store.onNewDate(new Date(day));
  expect(store.time!.format()).toBe(expected);
});

test("a new time of day is the phone's, on the store's own day", () => {
  const store = new TimeStore();
  store.onNewTime(new Date(2000, 0, 1, 9, 15, 40));
  expect(store.time!.format()).toBe('2025-12-27T09:15:00+03:00');
});

test.each([
  { time: '2025-12-25T20:59:59Z', expected: 'past', before: true },
  { time: '2025-12-25T21:00:00Z', expected: 'yesterday', before: true },
  { time: '2025-12-26T21:00:00Z', expected: 'today', before: false },
  { time: '2025-12-27T20:59:00Z', expected: 'today', before: false },
  { time: '2025-12-27T21:00:00Z', expected: 'tomorrow', before: false },
  { time: '2025-12-28T21:00:00Z', expected: 'future', before: false },
  { time: 'no date', expected: undefined, before: false },
])('$time is $expected', ({ time, expected, before }) => {
  const store = new TimeStore({ time: at(time) });
  expect([store.getDiffTypeOfToday(), store.isBeforeToday()]).toEqual([expected, before]);
});

test("what the phone's clock shows is handed on as a time of the store's zone", () => {
  const store = new TimeStore({ time: at('2025-01-05T07:00:00Z') });
  expect(store.localTimeWithOffset).toBe(`${at('2025-01-05T07:00:00Z').format('YYYY-MM-DDTHH:mm:ss')}+03:00`);
});

test('a clone goes its own way', () => {
  const store = new TimeStore({ time: at('2025-01-05T07:00:00Z') });
  store.clone().clear();
  expect(store.isEmpty).toBe(false);
});
