import { areAmong, wordsOf } from '../words';
import { CITIES, type City, type Point } from './cities';

/**
 * A place can be calculated from its id, so nothing has to be stored between a suggestion and the saving of a
 * record with it. Around the middle of each street is a grid: its columns are house numbers, and its rows are
 * buildings ("к2").
 */
export interface Place {
  id: number;
  type: 'city' | 'street' | 'house' | 'point';
  title: string;
  text: string;
  lat: number;
  lng: number;
  city?: City;
  street?: number;
}

export interface Station {
  id: number;
  title: string;
  line: { title: string; color: string };
  lat: number;
  lng: number;
  city: City;
}

export const CELL_LAT = 0.0008;
export const CELL_LNG = 0.0014;
const LAST = 99;
const FREE = 1e10;

export const streetId = (city: City, index: number) => CITIES.indexOf(city) * 1000 + index + 1001;
const houseId = (street: number, house: number, building: number) => street * 10_000 + house * 100 + building;

/** The houses 1, 2, 3, 4, 5 … are in the columns 0, −1, 1, −2, 2 … */
const column = (house: number) => (house % 2 ? (house - 1) / 2 : -house / 2);
const house = (offset: number) => (offset >= 0 ? offset * 2 + 1 : -offset * 2);
const row = (building: number) => column(building + 1);
const building = (offset: number) => house(offset) - 1;

/** The number and the building of the house in a cell of the grid. */
export const addressAt = (east: number, north: number) => [house(east), building(north)] as const;

const streetOf = (id: number): { city: City; point: Point } | null => {
  const city = CITIES[Math.floor(id / 1000) - 1];
  const point = city?.streets[(id % 1000) - 1];
  return city && point ? { city, point } : null;
};

const cityPlace = (city: City): Place => {
  const { id, name, region, lat, lng } = city;
  return { id, type: 'city', title: name, text: region, lat, lng, city };
};

const streetPlace = (id: number): Place | null => {
  const found = streetOf(id);
  if (!found) return null;
  const [title, lat, lng] = found.point;
  return {
    id,
    type: 'street',
    title,
    text: `${found.city.region}, ${title}`,
    lat,
    lng,
    city: found.city,
    street: id,
  };
};

export const housePlace = (street: number, number: number, block = 0): Place | null => {
  const found = streetPlace(street);
  if (!found || number < 1 || number > LAST || block > LAST) return null;
  const title = `${found.title}, ${number}${block ? `к${block}` : ''}`;
  return {
    ...found,
    id: houseId(street, number, block),
    type: 'house',
    title,
    text: `${found.city!.region}, ${title}`,
    lat: Number((found.lat + row(block) * CELL_LAT).toFixed(6)),
    lng: Number((found.lng + column(number) * CELL_LNG).toFixed(6)),
  };
};

const freePlace = (lat: number, lng: number): Place => {
  const [north, east] = [Math.round(lat * 1000), Math.round(lng * 1000)];
  const title = `точка ${north / 1000}, ${east / 1000}`;
  return { id: FREE + north * 1_000_000 + east, type: 'point', title, text: `Россия, ${title}`, lat, lng };
};

/** The place with this id. Null if there is none. */
export const placeById = (id: number): Place | null => {
  if (!Number.isSafeInteger(id) || id < 1) return null;
  if (id >= FREE)
    return freePlace(Math.floor((id - FREE) / 1_000_000) / 1000, ((id - FREE) % 1_000_000) / 1000);
  if (id >= 10_000_000) return housePlace(Math.floor(id / 10_000), Math.floor(id / 100) % 100, id % 100);
  const city = CITIES.find((one) => one.id === id);
  return city ? cityPlace(city) : streetPlace(id);
};

export const kilometres = (a: { lat: number; lng: number }, b: { lat: number; lng: number }) =>
  Math.hypot((a.lat - b.lat) * 111, (a.lng - b.lng) * 111 * Math.cos((a.lat * Math.PI) / 180));

const inside = ({ lower, upper }: City, lat: number, lng: number) =>
  lat > lower[0] && lat < upper[0] && lng > lower[1] && lng < upper[1];

/** The nearest address to a point, or the point itself outside the cities. Null outside the country. */
export const placeAt = (lat: number, lng: number): Place | null => {
  if (!(lat > 41 && lat < 82 && lng > 19 && lng < 191)) return null;
  const city = CITIES.find((one) => inside(one, lat, lng));
  if (city) {
    const distances = city.streets.map(([, a, b]) => kilometres({ lat, lng }, { lat: a, lng: b }));
    const index = distances.indexOf(Math.min(...distances));
    const [, midLat, midLng] = city.streets[index]!;
    const address = addressAt(Math.round((lng - midLng) / CELL_LNG), Math.round((lat - midLat) / CELL_LAT));
    const found = housePlace(streetId(city, index), ...address);
    if (found) return { ...found, lat, lng };
  }
  return freePlace(lat, lng);
};

const ALL_STREETS = CITIES.flatMap((city) =>
  city.streets.map(([name], index) => ({
    id: streetId(city, index),
    known: wordsOf(`${city.region} ${name}`),
  })),
);

/** The number of a house in a text, apart from numbers in the street's own name: 5 in "8 Марта, 5". */
const houseIn = (asked: string[], known: string[]) => {
  const rest = [...asked];
  for (const word of known) if (rest.includes(word)) rest.splice(rest.indexOf(word), 1);
  return rest
    .find((word) => HOUSE.test(word))
    ?.split('к')
    .map(Number);
};
const HOUSE = /^\d+(к\d+)?$/;

/** Places for a typed text, the best first: "тверская 12", "Россия, Москва, Тверская улица, 12к1". */
export const findPlaces = (text: string, limit = 15): Place[] => {
  const point = /точка ([\d.]+), ([\d.]+)/.exec(text);
  if (point) return [placeAt(Number(point[1]), Number(point[2]))].filter((place) => place !== null);
  const asked = wordsOf(text);
  const names = asked.filter((word) => !HOUSE.test(word));
  if (!names.length) return [];
  const found: Place[] = CITIES.filter((city) => areAmong(names, wordsOf(city.region))).map(cityPlace);
  for (const { id, known } of ALL_STREETS) {
    if (!areAmong(names, known)) continue;
    const [number, block] = houseIn(asked, known) ?? [];
    const exact = number && housePlace(id, number, block);
    if (exact) found.unshift(exact);
    else found.push(streetPlace(id)!, ...[1, 2, 5].map((one) => housePlace(id, one)!));
  }
  return found.slice(0, limit);
};

export const STATIONS: readonly Station[] = CITIES.flatMap((city) =>
  city.lines
    .flatMap(({ title, color, stations }) => stations.map((station) => ({ line: { title, color }, station })))
    .map(({ line, station: [title, lat, lng] }, index) => ({
      id: city.id * 1000 + index + 1,
      title,
      line,
      lat,
      lng,
      city,
    })),
);

export const stationById = (id: number) => STATIONS.find((station) => station.id === id);

/** The three nearest stations, with the time to get there: on foot or, if they are far, by transport. */
export const stationsNear = (place: { lat: number; lng: number; city?: City }) =>
  STATIONS.filter((station) => station.city === place.city)
    .map((station) => ({ station, distance: kilometres(place, station) }))
    .filter(({ distance }) => distance < 6)
    .sort((a, b) => a.distance - b.distance)
    .slice(0, 3)
    .map(({ station, distance }) => {
      const isFoot = distance < 2;
      return { station, isFoot, minutes: Math.max(1, Math.round(isFoot ? distance * 13 : distance * 3 + 4)) };
    });

/** The platform's record of a city. Its corners are texts. */
export const locationInfo = (city: City) => ({
  id: city.id,
  name: city.name,
  fullName: city.fullName,
  displayName: city.name,
  parentId: null,
  mainTownId: null,
  lat: String(city.lat),
  lng: String(city.lng),
  center: { lat: String(city.lat), lng: String(city.lng) },
  boundedBy: {
    lowerCorner: { lat: String(city.lower[0]), lng: String(city.lower[1]) },
    upperCorner: { lat: String(city.upper[0]), lng: String(city.upper[1]) },
  },
  hasMetro: city.lines.length > 0,
  hasHighway: false,
  hasDistricts: true,
  hasNeighbors: false,
});
