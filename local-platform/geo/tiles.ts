import { CITIES } from './cities';
import { type District, districtsOf, houseOnMap } from './districts';
import { LANDSCAPES, type Spot } from './landscapes';
import { aName, type Name, namesAt, roadOf, ZOOM } from './names';
import { addressAt, CELL_LAT, CELL_LNG, STATIONS } from './places';
import { overlap, project, TILE, View } from './view';

const COLOR = {
  country: '#e6eddb',
  city: '#f1eee6',
  park: '#cfe6c4',
  works: '#dfe3ea',
  water: '#bcdcf3',
  house: '#dfd9cc',
  road: '#fff',
  ring: '#f7d990',
};
/** The lowest zooms at which the map shows the roads between districts, blocks, and houses with numbers. */
const [ROADS, BLOCKS, HOUSES] = [10, 13, 16];
/** A block is this many houses wide and deep. */
const [WIDE, DEEP] = [3, 2];

let known: District[] | undefined;
const districts = () => {
  known ??= CITIES.flatMap((_, city) => districtsOf(city));
  return known;
};

const names = new Map<number, Name[]>();
export const namesOf = (zoom: number) => {
  if (!names.has(zoom)) names.set(zoom, namesAt(zoom, districts()));
  return names.get(zoom)!;
};

const area = (view: View, spots: readonly Spot[], color: string) => {
  const path = view.path(spots);
  return path && `<path d="${path}Z" fill="${color}"/>`;
};

const line = (view: View, spots: readonly Spot[], color: string, width: number) => {
  const path = view.path(spots, width);
  return path && `<path d="${path}" fill="none" stroke="${color}" stroke-width="${width.toFixed(1)}"/>`;
};

const chance = (x: number, y: number) => {
  const n = Math.imul(x, 374761393) + Math.imul(y, 668265263);
  return (Math.imul(n ^ (n >>> 13), 1274126177) >>> 0) / 2 ** 32;
};

/** The cells of a district's grid on a tile, each `wide` by `deep` houses, by their south-western house. */
function* cells(view: View, { lat, lng, border }: District, wide: number, deep: number) {
  const range = (axis: keyof Spot, middle: number, cell: number, size: number) => {
    const [own, seen] = [border.map((spot) => spot[axis]), [view.northWest[axis], view.southEast[axis]]];
    const ends = [
      Math.max(Math.min(...own), Math.min(...seen)),
      Math.min(Math.max(...own), Math.max(...seen)),
    ];
    return ends.map((end) => Math.floor(((end - middle) / cell + 0.5) / size) * size) as [number, number];
  };
  const [south, north] = range('lat', lat, CELL_LAT, deep);
  const [west, east] = range('lng', lng, CELL_LNG, wide);
  for (let row = south; row <= north; row += deep) {
    for (let column = west; column <= east; column += wide) {
      const corner = (up: number, right: number) =>
        view.at({ lat: lat + (row + up - 0.5) * CELL_LAT, lng: lng + (column + right - 0.5) * CELL_LNG });
      const [from, to] = [corner(deep, 0), corner(0, wide)];
      yield { row, column, ...from, width: to.x - from.x, height: to.y - from.y };
    }
  }
}

const rect = (x: number, y: number, width: number, height: number, color: string) =>
  `<rect x="${x.toFixed(1)}" y="${y.toFixed(1)}" width="${width.toFixed(1)}" height="${height.toFixed(1)}" rx="2" fill="${color}"/>`;

/** The blocks of a district and the lanes between them. Some are gardens, and some are factories. */
const blocks = (view: View, district: District) => {
  const lane = view.width(0.012, view.zoom > BLOCKS ? 2 : 1);
  const drawn = [...cells(view, district, WIDE, DEEP)].map(({ row, column, x, y, width, height }) => {
    const luck = chance(district.street * 200 + column, row);
    const color = luck < 0.08 ? COLOR.park : luck < 0.13 ? COLOR.works : COLOR.city;
    return rect(x + lane / 2, y + lane / 2, width - lane, height - lane, color);
  });
  const id = `d${district.street}`;
  return `<clipPath id="${id}"><path d="${view.path(district.border)}Z"/></clipPath><g clip-path="url(#${id})">${rect(-4, -4, TILE + 8, TILE + 8, COLOR.road)}${drawn.join('')}</g>`;
};

const text = (view: View, { text, x, y, size, color }: Name, halo = true) =>
  `<text x="${(x - view.box.left).toFixed(1)}" y="${(y - view.box.top + size * 0.35).toFixed(1)}" font-size="${size}" fill="${color}"${halo ? ' stroke="#fff"' : ''}>${text}</text>`;

/** Each house shows the number of the address that a press on it selects. */
const houses = (view: View, district: District) =>
  [...cells(view, district, 1, 1)].map(({ row, column, x, y, width, height }) => {
    const house = houseOnMap(district.street, ...addressAt(column, row));
    if (!house) return '';
    const luck = chance(district.street * 200 + column, row + 500);
    const [long, deep] = [width * (0.56 + luck * 0.18), height * (0.54 - luck * 0.24)];
    const number = aName(house.title.split(', ').at(-1)!, project(house, view.zoom), 10, '#7d776a');
    const isCovered = namesOf(view.zoom).some(({ box }) => overlap(box, number.box));
    const walls = rect(x + (width - long) / 2, y + (height - deep) / 2, long, deep, COLOR.house);
    return walls + (isCovered ? '' : text(view, number, false));
  });

const roads = (view: View, district: District) => [
  line(
    view,
    [...district.border, district.border[0]!],
    COLOR.road,
    view.width(0.028, view.zoom < 12 ? 1 : 2.5),
  ),
  view.zoom >= 12 ? line(view, roadOf(district), COLOR.road, view.width(0.032, (view.zoom - 11) * 2)) : '',
];

/** At a high zoom only the stations are shown, not the metro lines. */
const metro = (view: View) => [
  ...(view.zoom < HOUSES ? CITIES.flatMap(({ lines }) => lines) : []).map(({ color, stations }) => {
    const course = stations.map(([, lat, lng]) => ({ lat, lng }));
    return `<g opacity=".55">${line(view, course, color, view.zoom < 12 ? 1.5 : 2.5)}</g>`;
  }),
  ...(view.zoom >= ZOOM.stations ? STATIONS : [])
    .filter((station) => view.path([station], 8))
    .map((station) => {
      const { x, y } = view.at(station);
      const radius = view.zoom < ZOOM.stationNames ? 2.5 : view.zoom < 14 ? 4 : 5;
      return `<circle cx="${x}" cy="${y}" r="${radius}" fill="${station.line.color}" stroke="#fff" stroke-width="1.5"/>`;
    }),
];

/** Draws one tile of a simple map, which needs no internet. */
export const tile = (zoom: number, x: number, y: number) => {
  const view = new View(zoom, x, y);
  const near = zoom < ROADS ? [] : districts().filter(({ border }) => view.path(border, view.width(0.02, 4)));
  const inside = near.filter(({ border }) => view.path(border));
  const shapes = [
    LANDSCAPES.map(({ outline }) => area(view, outline, COLOR.city)),
    zoom >= BLOCKS ? inside.map((district) => blocks(view, district)) : [],
    LANDSCAPES.map(({ parks }) => parks.map((park) => area(view, park, COLOR.park))),
    near.map((district) => roads(view, district)),
    LANDSCAPES.map(({ waters, rivers, rings }) => [
      waters.map((water) => area(view, water, COLOR.water)),
      rivers.map(({ course, width }) =>
        line(view, course, COLOR.water, view.width(width, zoom < ROADS ? 2 : 3)),
      ),
      rings.map((ring) => line(view, ring, COLOR.ring, view.width(0.04, Math.max(1.5, zoom - 8)))),
    ]),
    zoom >= ROADS ? metro(view) : [],
  ];
  const texts = [
    zoom >= HOUSES ? inside.map((district) => houses(view, district)) : [],
    namesOf(zoom)
      .filter(({ box }) => overlap(box, view.box))
      .map((name) => text(view, name)),
  ];
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${TILE}" height="${TILE}" stroke-linejoin="round" stroke-linecap="round"><rect width="${TILE}" height="${TILE}" fill="${COLOR.country}"/>${shapes.flat(3).join('')}<g text-anchor="middle" font-family="sans-serif" stroke-width="3" paint-order="stroke">${texts.flat(2).join('')}</g></svg>`;
};
