import type { Application } from './application';
import { invalid } from './refusal';
import { first, type Row } from './row';
import type { SearchBody } from './search';
import { fieldId } from './show';

interface Spot {
  lat: number;
  lng: number;
}

const addressField = (application: Application) =>
  [...application.fields.values()].find((field) => field.type === 'address');

const spotOf = (application: Application, row: Row) => {
  const field = addressField(application);
  return field && first<Spot>(row, field.external_id);
};

/** The rows inside "south,west,north,east". Without a box all rows with a place. */
export const inBox = (application: Application, rows: Row[], { attribute_id, bbox }: SearchBody) => {
  const field = addressField(application);
  if (!field || (attribute_id !== undefined && attribute_id !== fieldId(application, field))) {
    throw invalid({ attribute_id: ['Нет такого поля с адресом.'] });
  }
  // The first search is sent before the map knows its region.
  const [south, west, north, east] = bbox ? String(bbox).split(',').map(Number) : [-90, -180, 90, 180];
  if (![south, west, north, east].every(Number.isFinite))
    throw invalid({ bbox: ['Неверные границы карты.'] });
  return rows.filter((row) => {
    const spot = spotOf(application, row);
    return spot && spot.lat >= south! && spot.lat <= north! && spot.lng >= west! && spot.lng <= east!;
  });
};

/** The south-west and north-east corners of the box around all rows. */
export const boundsOf = (application: Application, rows: Row[]) => {
  const spots = rows.map((row) => spotOf(application, row)).filter((spot) => spot !== undefined);
  if (!spots.length) return [];
  const [lats, lngs] = [spots.map(({ lat }) => lat), spots.map(({ lng }) => lng)];
  return [
    [Math.min(...lats), Math.min(...lngs)],
    [Math.max(...lats), Math.max(...lngs)],
  ];
};

const SINGLE_OFFERS = 30;

/** A few records are returned one by one with their prices, many only as a count for each tile. */
export const clusters = (application: Application, rows: Row[], zoom: number) => {
  const offers = rows.map((row) => {
    const { lat, lng } = spotOf(application, row)!;
    // The price of a new building is that of its cheapest flat.
    const price = first<{ value: string }>(row, 'price') ?? first<{ value: string }>(row, 'min_price');
    return { id: row.id, lat, lng, price: { value: price?.value ?? null } };
  });
  if (offers.length <= SINGLE_OFFERS || zoom >= 16) return { clusters: [], offers };
  const size = 2 ** (Math.min(Math.max(Math.round(zoom), 0), 18) + 1);
  const tiles = new Map<string, Spot[]>();
  for (const { lat, lng } of offers) {
    const x = Math.floor(((lng + 180) / 360) * size);
    const y = Math.floor(((90 - lat) / 180) * size);
    const key = `${zoom}/${x}/${y}`;
    tiles.set(key, [...(tiles.get(key) ?? []), { lat, lng }]);
  }
  const middle = (spots: Spot[], side: keyof Spot) =>
    spots.reduce((sum, spot) => sum + spot[side], 0) / spots.length;
  return {
    offers: [],
    clusters: [...tiles].map(([key, spots]) => ({
      key,
      lat: middle(spots, 'lat'),
      lng: middle(spots, 'lng'),
      count: spots.length,
    })),
  };
};
