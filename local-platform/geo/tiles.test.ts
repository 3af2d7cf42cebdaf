/** @jest-environment node */
import { createPlatform } from '../createPlatform';
import { OBJECT_CASES } from '../samples/cases';
import { DAY_OF_TESTS } from '../testing';
import { CITIES } from './cities';
import type { Spot } from './landscapes';
import { placeAt, placeById, STATIONS } from './places';
import { namesOf, tile } from './tiles';
import { overlap, project, TILE } from './view';

const tileAt = (spot: Spot, zoom: number) => {
  const { x, y } = project(spot, zoom);
  return tile(zoom, Math.floor(x / TILE), Math.floor(y / TILE));
};

test.each([9, 12, 13, 14, 16])('no name covers another at zoom %i', (zoom) => {
  const names = namesOf(zoom);
  expect(names.length).toBeGreaterThanOrEqual(CITIES.length);
  const covered = names.filter((name) =>
    names.some((other) => other !== name && overlap(name.box, other.box)),
  );
  expect(covered).toEqual([]);
});

test('from afar a city has its name, nearer its stations, then its streets', () => {
  for (const city of CITIES) expect(tileAt(city, 9)).toContain(`>${city.name}<`);
  expect(tileAt(STATIONS[0]!, 12)).toContain(`stroke="${STATIONS[0]!.line.color}"`);
  const named = new Set(namesOf(16).map(({ text }) => text));
  const streets = CITIES.flatMap((city) => city.streets.map(([name]) => name));
  expect(streets.filter((name) => !named.has(name))).toEqual([]);
});

test('a sample object stands on the house with its number, and a press there gives its address', () => {
  for (const { object } of OBJECT_CASES.slice(0, 40)) {
    const place = placeById(object.address)!;
    expect(placeAt(place.lat, place.lng)!.id).toBe(place.id);
    expect(tileAt(place, 19)).toContain(`>${place.title.split(', ').at(-1)}<`);
  }
});

test('with a map of its own in the settings the platform still answers from the samples', async () => {
  const tilesUrl = 'https://tiles.test/{z}/{x}/{y}.png';
  const platform = createPlatform({ now: DAY_OF_TESTS, settings: { tilesUrl } });
  expect(await (await platform.request('http://localhost/settings.js')).text()).toContain(tilesUrl);
  const headers = { authorization: `Bearer ${platform.signIn().access_token}` };
  expect((await platform.request('http://localhost/api/eav/object-realty/1', { headers })).status).toBe(200);
});
