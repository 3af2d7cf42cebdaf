/** @jest-environment node */
import type { PlaceItem } from '../store';
import { joinSuggestions, mergeSuggestions } from './useEavSuggestionAddress';
import type { PlaceSuggestions } from './useZemlarGeoSuggestion';

const place = (id: number, type: string): PlaceItem => ({ id, type, fullName: `${type} ${id}` });
const answer = (...sortOrder: string[]): PlaceSuggestions => ({
  data: {
    sortOrder,
    suggestions: { cities: { items: [place(1, 'city')] }, undergrounds: { items: [] } },
  },
});
const addresses = [{ displayText: 'Тверская, 1', point: { lat: 55.5, lng: 37.5 }, type: 'house' }];

test.each([
  {
    case: 'in the platform’s order, without empty sections',
    places: answer('cities', 'undergrounds', 'addresses'),
    found: addresses,
    titles: ['Город', 'Адрес'],
  },
  {
    case: 'no addresses where the platform names none',
    places: answer('cities'),
    found: addresses,
    titles: ['Город'],
  },
  {
    case: 'addresses alone when the platform fails',
    places: undefined,
    found: addresses,
    titles: ['Адрес'],
  },
  {
    case: 'places alone when the addresses fail',
    places: answer('addresses', 'cities', 'streets'),
    found: [],
    titles: ['Город'],
  },
])('suggestions: $case', ({ places, found, titles }) => {
  expect(mergeSuggestions(places, found).map(({ title }) => title)).toEqual(titles);
});

test('one source serves without the other; without both the failure is told', async () => {
  const offline = () => Promise.reject({ message: 'offline' });
  const titles = async (found: ReturnType<typeof joinSuggestions>) => (await found).map(({ title }) => title);
  await expect(titles(joinSuggestions(offline(), Promise.resolve(addresses)))).resolves.toEqual(['Адрес']);
  await expect(titles(joinSuggestions(Promise.resolve(answer('cities')), offline()))).resolves.toEqual([
    'Город',
  ]);
  await expect(joinSuggestions(offline(), offline())).rejects.toEqual({ message: 'offline' });
});

test('an address without a point can still be chosen', () => {
  const [section] = mergeSuggestions(undefined, [...addresses, { displayText: 'Где-то' }]);
  expect(section!.data.map(({ id, type, fullName }) => [id, type, fullName])).toEqual([
    [93, 'addresses', 'Тверская, 1'],
    [0, 'addresses', 'Где-то'],
  ]);
});
