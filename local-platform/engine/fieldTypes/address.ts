/*
 * Stores an address as the id of a known place with its own coordinates and metro stations, and
 * answers filters by city, street, place or station. Requests pass through keep, which refuses
 * unknown places and stations, while samples give only a place id and take the rest from the place
 * data. Because only ids are stored, titles and texts are looked up again on every show, sort or
 * search.
 */
import { locationInfo, placeById, stationById, stationsNear } from '../../geo/places';
import { type FieldType, record, Wrong } from './fieldType';

interface Address {
  place: number;
  type: string;
  lat: number;
  lng: number;
  stations: { id: number; minutes: number; isMain: boolean; isFoot: boolean }[];
}

/**
 * Checks one sent station. The walking or driving time must arrive as a text of digits, so "12"
 * becomes 12, while "", "1.5" and the number 12 are refused.
 */
const station = (sent: unknown) => {
  const { id, min_to, is_main, is_foot } = record(sent);
  if (typeof id !== 'number' || !stationById(id)) throw new Wrong('Неизвестная станция метро.');
  if (typeof min_to !== 'string' || !/^\d+$/.test(min_to)) throw new Wrong('Укажите время до метро.');
  return { id, minutes: Number(min_to), isMain: Boolean(is_main), isFoot: Boolean(is_foot) };
};

/** A filter's value: `{region: [id], geo: [{type, id}]}`. */
const placesOf = (wanted: unknown) => {
  // A missing list counts as empty, but null or a single value is refused. Each entry of geo must
  // be an object.
  const { region = [], geo = [] } = record(wanted);
  if (!Array.isArray(region) || !Array.isArray(geo)) throw new Wrong('Неверный адрес в фильтре.');
  return { region: region as unknown[], geo: geo.map(record) };
};

/**
 * A station is compared with the stations stored in the address. Any other type is ignored: the id
 * may be that of the place itself, its street or its city.
 */
const liesIn = (kept: Address, type: unknown, id: unknown) => {
  const place = placeById(kept.place);
  if (type === 'underground') return kept.stations.some((one) => one.id === id);
  return place?.id === id || place?.street === id || place?.city?.id === id;
};

export const address: FieldType<Address> = {
  keep(sent) {
    const { location_id, lat, lng, location_type, stations } = record(sent);
    const place = placeById(location_id as number);
    if (!place || place.type !== location_type) throw new Wrong('Адрес не найден.');
    if (typeof lat !== 'number' || typeof lng !== 'number') throw new Wrong('Укажите точку на карте.');
    if (!Array.isArray(stations)) throw new Wrong('Неверный список станций метро.');
    return { place: place.id, type: place.type, lat, lng, stations: stations.map(station) };
  },
  /** The id of a place. The nearest metro stations are added. */
  sample(plain) {
    const place = placeById(Number(plain));
    if (!place) throw new Error(`There is no place ${plain}`);
    // The first station returned becomes the main one, so the order of stationsNear matters here.
    const stations = stationsNear(place).map(({ station: { id }, minutes, isFoot }, index) => ({
      id,
      minutes,
      isFoot,
      isMain: index === 0,
    }));
    return { place: place.id, type: place.type, lat: place.lat, lng: place.lng, stations };
  },
  show({ place: id, type, lat, lng, stations }) {
    // The place must still exist: keep and sample have checked the id before it was stored.
    const place = placeById(id)!;
    return {
      lat,
      lng,
      location: {
        id,
        type,
        full_address_text: place.text,
        ...(place.city && { parent: locationInfo(place.city) }),
      },
      stations: stations.map((one) => {
        const { title, line } = stationById(one.id)!;
        return {
          station: { id: one.id, title, line },
          is_main: one.isMain,
          is_foot: one.isFoot,
          min_to: one.minutes,
        };
      }),
    };
  },
  // True only if both lists are empty, as for {}.
  asksNothing: (wanted) => Object.values(placesOf(wanted)).every((places) => !places.length),
  meets(kept, wanted) {
    // Within a list one match is enough, but both lists must agree: a region and a geo entry
    // together narrow the result. An empty list sets no condition.
    const { region, geo } = placesOf(wanted);
    const inRegion = !region.length || region.some((id) => liesIn(kept, 'city', id));
    return inRegion && (!geo.length || geo.some(({ type, id }) => liesIn(kept, type, id)));
  },
  order: ({ place }) => placeById(place)?.text ?? '',
  text: ({ place }) => placeById(place)?.text ?? '',
};
