/** @jest-environment node */
import { analytics } from '@/platform/analytics';
import type { AuthUser } from '@/stores/mainUser';
import { RoleName } from '@/stores/user';
import type { LocationInfo } from '@/utils/geo';
import { MainUserInfoStore } from './MainUserInfoStore';

const box = (north: number, east: number, south: number, west: number) => ({
  upperCorner: { lat: north, lng: east },
  lowerCorner: { lat: south, lng: west },
});
const place = (fields: Partial<LocationInfo>) => fields as LocationInfo;
const texts = { upperCorner: { lat: '95.5', lng: '40' }, lowerCorner: { lat: '10', lng: '20' } };

test.each<{ case: string; locality: AuthUser['locality']; boundedBy: object; center: object }>([
  {
    case: 'a city with its area',
    locality: 'moscow_mo',
    boundedBy: box(56.958512, 40.205688, 54.255696, 35.148496),
    center: { lat: 55.607104, lng: 37.677092 },
  },
  {
    case: 'the country',
    locality: 'russia',
    boundedBy: box(85, 148, 0, 17),
    center: { lat: 42.5, lng: 82.5 },
  },
  {
    case: 'a region with a centre of its own',
    locality: place({ boundedBy: texts, center: { lat: '1', lng: '2' } }),
    boundedBy: box(90, 40, 10, 20),
    center: { lat: 1, lng: 2 },
  },
  {
    case: 'a region without a box',
    locality: place({}),
    boundedBy: box(64.044311, 58.221248, 50.707676, 35.46307),
    center: { lat: 57, lng: 93 },
  },
  {
    case: 'no region',
    locality: null,
    boundedBy: box(64.044311, 58.221248, 50.707676, 35.46307),
    center: { lat: 57, lng: 93 },
  },
])('maps begin at $case', ({ locality, boundedBy, center }) => {
  const store = new MainUserInfoStore();
  store.setAuthUserData({ id: 1, locality });
  expect(store.locality?.boundedBy).toEqual(boundedBy);
  expect(store.locality?.center.lat).toBeCloseTo((center as { lat: number }).lat, 6);
  expect(store.locality?.center.lng).toBeCloseTo((center as { lng: number }).lng, 6);
  store.setAuthUserData({ id: 1, timezone: null });
  expect(store.locality?.boundedBy).toEqual(boundedBy);
  expect(store.timezone).toBe('Etc/GMT-3');
});

test('the outside services learn of each new user once, with their roles', () => {
  const store = new MainUserInfoStore();
  const before = analytics.records.length;
  const roles = [{ id: 1, title: 'Агент', name: RoleName.Agent }];
  store.setAuthUserData({ id: 5, roles });
  store.setAuthUserData({ id: 5, roles: [] });
  store.setAuthUserData({ id: 6 });
  expect(analytics.records.slice(before)).toEqual([
    { userId: '5' },
    { property: 'roles', value: 'Agent' },
    { property: 'isAgent', value: 'true' },
    { userId: '6' },
    { property: 'roles', value: '' },
    { property: 'isAgent', value: 'false' },
  ]);
});
