import { CITIES, type Point } from '../geo/cities';
import { houseOnMap } from '../geo/districts';
import { housePlace, streetId } from '../geo/places';
import type { Dice } from './random';

export const CATEGORIES = [
  { id: 1, text: 'Квартира', code: 'flat' },
  { id: 2, text: 'Комната', code: 'room' },
  { id: 3, text: 'Дом', code: 'house' },
  { id: 5, text: 'Земельный участок', code: 'land' },
  { id: 8, text: 'Коммерческая недвижимость', code: 'commercial' },
  { id: 9, text: 'Гараж', code: 'garage' },
];

export type Category = (typeof CATEGORIES)[number];
export const categoryOf = (id: number) => CATEGORIES.find((one) => one.id === id)!;

export const TYPES_OF_DEAL = [
  { id: 1, text: 'Продажа', code: 'sale' },
  { id: 2, text: 'Аренда', code: 'rent' },
];

export const ROOMS = [
  { id: 1045, text: 'Студия' },
  { id: 1046, text: '1' },
  { id: 1047, text: '2' },
  { id: 1048, text: '3' },
  { id: 1049, text: '4' },
  { id: 1050, text: '5' },
  { id: 1051, text: '6' },
  { id: 1386, text: '7' },
  { id: 1387, text: '8' },
  { id: 1388, text: '9' },
  { id: 1389, text: '10 и более' },
  { id: 1571, text: 'Свободная планировка' },
];

/** The id of a random house on a city's map. If the street lacks its number, the next lower one. */
const aHouse = (dice: Dice, city: number, streets = CITIES[city]!.streets) => {
  const street = streetId(CITIES[city]!, CITIES[city]!.streets.indexOf(dice.pick(streets)));
  const [wanted, block] = [dice.number(1, 24), dice.pick([0, 0, 0, 1, 2])];
  for (let number = wanted; number > 0; number--) {
    const house = houseOnMap(street, number, block) ?? houseOnMap(street, number, 0);
    if (house) return house.id;
  }
  return housePlace(street, 1)!.id;
};

/** Descriptions for the objects of each category. */
export const DESCRIPTIONS: Record<string, readonly string[]> = {
  flat: [
    'Светлая квартира с видом во двор. Тихий подъезд, отзывчивые соседи. Рядом парк, школа и детский сад. Один взрослый собственник.',
    'Удобная планировка, раздельный санузел, застеклённая лоджия. Окна выходят на две стороны.',
    'Сделан качественный ремонт, остаются кухня и встроенные шкафы. Магазины и остановка у дома.',
  ],
  room: ['Тёплая комната с высоким потолком в спокойной квартире. Соседей двое, кухня просторная.'],
  house: [
    'Тёплый дом для круглогодичной жизни: газ, скважина, септик. Участок ровный, есть баня и навес для двух машин.',
    'Дом с панорамными окнами и камином в охраняемом посёлке. До школы и магазина десять минут пешком.',
  ],
  land: ['Ровный сухой участок у леса. Электричество подведено, газ по границе, подъезд чистят и зимой.'],
  commercial: [
    'Помещение с отдельным входом и витринными окнами на первой линии. Мощность выделена, высокий поток.',
  ],
  garage: ['Сухой капитальный гараж с ямой и светом. Охрана и видеонаблюдение круглосуточно.'],
};

/** The range of areas in each category. */
const AREAS: Record<string, readonly [number, number]> = {
  flat: [22, 140],
  room: [9, 24],
  house: [70, 320],
  land: [4, 25],
  commercial: [25, 300],
  garage: [16, 36],
};

/** The area in square metres, for land in hundreds of them. */
const areaOf = (category: string, size: number) => {
  const [least, most] = AREAS[category]!;
  return Math.round((least + (most - least) * size) * 10) / 10;
};

/** Houses with land are not in the middle of a city, so they get the outermost streets. */
const OUTSKIRTS = CITIES.map(({ streets, lat, lng }) => {
  const distance = ([, north, east]: Point) => Math.hypot(north - lat, (east - lng) / 2);
  return [...streets].sort((a, b) => distance(b) - distance(a)).slice(0, 6);
});

/** Roubles per square metre of a flat in each city, at least and at most: the price, and the monthly rent. */
const METRE = [
  { sale: [260_000, 480_000], rent: [1100, 1900] },
  { sale: [190_000, 320_000], rent: [800, 1400] },
  { sale: [110_000, 190_000], rent: [550, 950] },
] as const;
/** The price per square metre compared with that of a flat. For land it is per hundred square metres. */
const SHARE: Record<string, number> = { room: 0.8, house: 0.45, land: 1.5, commercial: 0.9, garage: 0.35 };

export interface Offer {
  address: number;
  /** The area in square metres, for land in hundreds of them. */
  area: number;
  price: number;
}

/** An object for sale or rent in a city. Its price depends on the place and the size, and is rounded. */
export const anOffer = (dice: Dice, city: number, { code }: Category, isSale: boolean): Offer => {
  const address = aHouse(dice, city, code === 'house' || code === 'land' ? OUTSKIRTS[city] : undefined);
  const area = areaOf(code, dice.next());
  const [low, high] = METRE[city]![isSale ? 'sale' : 'rent'];
  const step = isSale ? 50_000 : 1000;
  const price = area * (low + (high - low) * dice.next()) * (SHARE[code] ?? 1);
  return { address, area, price: Math.max(step, Math.round(price / step) * step) };
};

/** The agency's fee in percent of the price. */
export const feePercent = (isSale: boolean) => (isSale ? 3 : 50);
export const feeOf = (price: number, isSale: boolean) => Math.round((price * feePercent(isSale)) / 100);

/** The cadastral number of an object, which starts with its region. */
export const cadastralNumber = ({ address, area }: Pick<Offer, 'address' | 'area'>) =>
  `${[77, 78, 66][Math.floor(address / 10_000_000) - 1]}:01:000${Math.floor(address / 10_000)}:${Math.round(area * 10) + 100}`;

/** The residential complexes in the order of their dictionary. Each city has two, on different streets. */
const COMPLEXES = [
  { city: 0, street: 1018, developer: 6 },
  { city: 0, street: 1016, developer: 3 },
  { city: 1, street: 2008, developer: 5 },
  { city: 1, street: 2020, developer: 3 },
  { city: 2, street: 3023, developer: 4 },
  { city: 2, street: 3027, developer: 8 },
];

/** Four buildings of each complex. */
export const NEW_BUILDINGS = Array.from({ length: COMPLEXES.length * 4 }, (_, index) => ({
  id: index + 1,
  complex: (index % COMPLEXES.length) + 1,
  corps: Math.floor(index / COMPLEXES.length) + 1,
  ...COMPLEXES[index % COMPLEXES.length]!,
})).map((one) => ({ ...one, metre: METRE[one.city]!.sale[0] + (one.corps * 3 + one.complex) * 4000 }));

/** The id of the option with the number of rooms for a flat of this size. */
export const roomsOf = (area: number) => 1045 + [28, 45, 65, 90].filter((least) => area >= least).length;
