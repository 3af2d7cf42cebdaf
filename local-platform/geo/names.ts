import { CITIES } from './cities';
import type { District } from './districts';
import type { Spot } from './landscapes';
import { CELL_LAT, STATIONS } from './places';
import { type Box, overlap, project } from './view';

/** A text and its centre, in pixels of the whole map. */
export interface Name {
  text: string;
  x: number;
  y: number;
  size: number;
  color: string;
  box: Box;
}

/** The lowest zooms at which the map shows stations, their names, and the names of streets. */
export const ZOOM = { stations: 11, stationNames: 12, streetNames: 13 };
/** The distance in pixels at which a long street repeats its name. */
const REPEAT = 340;

export const aName = (
  text: string,
  { x, y }: { x: number; y: number },
  size: number,
  color: string,
): Name => {
  // Wider than in any common font, so that names do not touch.
  const [half, high] = [text.length * size * 0.32 + 3, size * 0.7];
  return {
    text,
    x,
    y,
    size,
    color,
    box: { left: x - half, right: x + half, top: y - high, bottom: y + high },
  };
};

/** A street's line from west to east, just south of the houses without a "к" in their number. */
export const roadOf = ({ lat: middle, border }: District): [Spot, Spot] => {
  const lat = middle - CELL_LAT / 2;
  const ends = border.flatMap((a, index) => {
    const b = border.at(index - 1)!;
    return a.lat > lat === b.lat > lat ? [] : [a.lng + ((lat - a.lat) / (b.lat - a.lat)) * (b.lng - a.lng)];
  });
  return [
    { lat, lng: Math.min(...ends) },
    { lat, lng: Math.max(...ends) },
  ];
};

const streetNames = (district: District, zoom: number) => {
  const [west, east] = roadOf(district).map((end) => project(end, zoom).x) as [number, number];
  const { x, y } = project({ lat: district.lat - CELL_LAT / 2, lng: district.lng }, zoom);
  const [first, last] = [Math.ceil((west + 70 - x) / REPEAT), Math.floor((east - 70 - x) / REPEAT)];
  const steps = new Set([0, ...Array.from({ length: last - first + 1 }, (_, index) => first + index)]);
  return [...steps].map((step) =>
    aName(district.name, { x: x + step * REPEAT, y }, zoom < 15 ? 10 : 12, '#55524b'),
  );
};

/**
 * The names for one zoom. If two would overlap, only the more important one stays. They are calculated for
 * the whole map, since a name may lie on several tiles.
 */
export const namesAt = (zoom: number, districts: readonly District[]) => {
  const cities = zoom < ZOOM.stationNames ? CITIES : [];
  const stations = zoom < ZOOM.stationNames ? [] : STATIONS.map((one) => ({ ...one, ...project(one, zoom) }));
  const wanted = [
    ...cities.map((city) => aName(city.name, project(city, zoom), zoom < 8 ? 13 : 17, '#333')),
    ...stations.map(({ title, x, y }) => aName(title, { x, y: y + 14 }, zoom < 14 ? 10 : 11, '#3d4654')),
    ...(zoom < ZOOM.streetNames ? [] : districts.flatMap((district) => streetNames(district, zoom))),
  ];
  const dots: Box[] = stations.map(({ x, y }) => ({ left: x - 5, right: x + 5, top: y - 5, bottom: y + 5 }));
  const names: typeof wanted = [];
  for (const name of wanted) {
    const taken = [...dots, ...names.map(({ box }) => box)];
    if (!taken.some((box) => overlap(name.box, box))) names.push(name);
  }
  return names;
};
