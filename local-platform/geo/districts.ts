import { CITIES } from './cities';
import { LANDSCAPES, type Spot } from './landscapes';
import { housePlace, streetId } from './places';

/** The part of a city whose addresses belong to one street: the area that is nearer to it than to others. */
export interface District extends Spot {
  street: number;
  name: string;
  border: Spot[];
}

/** The part of a polygon for which `side` is not negative. */
const cut = (polygon: Spot[], side: (spot: Spot) => number) =>
  polygon.flatMap((from, index) => {
    const to = polygon[(index + 1) % polygon.length]!;
    const [here, there] = [side(from), side(to)];
    const kept = here >= 0 ? [from] : [];
    if (here >= 0 === there >= 0) return kept;
    const share = here / (here - there);
    return [
      ...kept,
      { lat: from.lat + (to.lat - from.lat) * share, lng: from.lng + (to.lng - from.lng) * share },
    ];
  });

/** Kilometres in a degree of latitude. */
const NORTH = 111;

/** The middles of each city's streets, and distances in the city as on a flat map. */
const GROUNDS = CITIES.map(({ streets, lat }) => {
  const east = NORTH * Math.cos((lat * Math.PI) / 180);
  const squared = (a: Spot, b: Spot) => ((a.lat - b.lat) * NORTH) ** 2 + ((a.lng - b.lng) * east) ** 2;
  return {
    east,
    middles: streets.map(([name, lat, lng]) => ({ name, lat, lng })),
    /** The kilometres from the line halfway between two streets to a place, positive on the side of `own`. */
    lead: (spot: Spot, own: Spot, other: Spot) =>
      (squared(other, spot) - squared(own, spot)) / 2 / squared(own, other) ** 0.5,
  };
});

export const districtsOf = (city: number): District[] => {
  const { middles, lead } = GROUNDS[city]!;
  return middles.map((own, index) => ({
    ...own,
    street: streetId(CITIES[city]!, index),
    border: middles
      .filter((other) => other !== own)
      .reduce((border, other) => cut(border, (spot) => lead(spot, own, other)), LANDSCAPES[city]!.outline),
  }));
};

const isWithin = ({ lat, lng }: Spot, polygon: Spot[]) =>
  polygon.filter((a, index) => {
    const b = polygon[index + 1] ?? polygon[0]!;
    return a.lat > lat !== b.lat > lat && lng < a.lng + ((lat - a.lat) / (b.lat - a.lat)) * (b.lng - a.lng);
  }).length %
    2 ===
  1;

/** Whether a line comes this close to a place, in kilometres. A degree of longitude has `east` of them. */
const passes = (line: Spot[], spot: Spot, within: number, east: number) =>
  line.some((a, index) => {
    const b = line[index + 1] ?? a;
    const y = (a.lat - spot.lat) * NORTH;
    const dy = (b.lat - a.lat) * NORTH;
    if ((y > within && y + dy > within) || (y < -within && y + dy < -within)) return false;
    const x = (a.lng - spot.lng) * east;
    const dx = (b.lng - a.lng) * east;
    const along = Math.min(1, Math.max(0, -(x * dx + y * dy) / (dx * dx + dy * dy || 1)));
    return (x + dx * along) ** 2 + (y + dy * along) ** 2 < within ** 2;
  });

/** The least distance of a house from roads and banks, in kilometres. */
const CLEAR = 0.055;

/** The house with this address. Null if it would lie outside its district, on a road, in water or a park. */
export const houseOnMap = (street: number, number: number, block: number) => {
  const place = housePlace(street, number, block);
  if (!place) return null;
  const city = CITIES.indexOf(place.city!);
  const { outline, rings, rivers, waters, parks } = LANDSCAPES[city]!;
  const { east, middles, lead } = GROUNDS[city]!;
  const own = middles[(street % 1000) - 1]!;
  const isFree =
    middles.every((other) => other === own || lead(place, own, other) > CLEAR) &&
    isWithin(place, outline) &&
    ![...waters, ...parks].some((area) => isWithin(place, area)) &&
    !rivers.some(({ course, width }) => passes(course, place, width / 2 + CLEAR, east)) &&
    !rings.some((ring) => passes(ring, place, CLEAR, east));
  return isFree ? place : null;
};
