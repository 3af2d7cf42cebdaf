import { CITIES } from '../geo/cities';
import type { Dice } from './random';

export const CATEGORIES = [
  { id: 1, text: 'Квартира', code: 'flat' },
  { id: 2, text: 'Комната', code: 'room' },
  { id: 3, text: 'Дом', code: 'house' },
  { id: 5, text: 'Земельный участок', code: 'land' },
  { id: 8, text: 'Коммерческая недвижимость', code: 'commercial' },
  { id: 9, text: 'Гараж', code: 'garage' },
];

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

/** The id of a house in one of the cities, Moscow most often. */
export const aHouse = (dice: Dice) => {
  const city = dice.pick([0, 0, 0, 0, 1, 1, 2]);
  const street = (city + 1) * 1000 + dice.number(1, CITIES[city]!.streets.length);
  return street * 10_000 + dice.number(1, 24) * 100 + dice.pick([0, 0, 0, 1, 2]);
};

/** What is said of an object of each category. */
export const DESCRIPTIONS: Record<string, readonly string[]> = {
  flat: [
    'Светлая квартира с видом во двор. Кирпичный дом, тихий подъезд, отзывчивые соседи. Рядом парк, школа и детский сад. Один взрослый собственник, документы готовы.',
    'Удобная планировка, раздельный санузел, застеклённая лоджия. Окна выходят на две стороны. Документы готовы.',
    'Сделан качественный ремонт, остаются кухня и встроенные шкафы. До метро пять минут пешком.',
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

/** How large an object of a category is, from the smallest (0) to the largest (1). */
const AREAS: Record<string, readonly [number, number]> = {
  flat: [22, 140],
  room: [9, 24],
  house: [70, 320],
  land: [4, 25],
  commercial: [25, 300],
  garage: [16, 36],
};

/** In square metres, of land in hundreds of them. */
export const areaOf = (category: string, size: number) => {
  const [least, most] = AREAS[category]!;
  return Math.round((least + (most - least) * size) * 10) / 10;
};

/** Every object belongs to a bid, and that bid to the object. */
export const bidOfObject = (object: number) => object * 3;
export const objectOfBid = (bid: number) => (bid % 3 === 0 && bid <= 900 ? bid / 3 : undefined);

const HIGHWAYS = CITIES[0]!.streets.flatMap(([name], index) => (/шоссе/.test(name) ? [1001 + index] : []));

/** Houses with land do not stand in the middle of a city: the same number on one of the roads out of it. */
export const outOfTown = (house: number) =>
  HIGHWAYS[Math.floor(house / 10_000) % HIGHWAYS.length]! * 10_000 + (house % 10_000);

/** Roubles per square metre of a flat in each of the cities, sold and let for a month. */
const METRE = [
  { sale: [260_000, 480_000], rent: [1100, 1900] },
  { sale: [190_000, 320_000], rent: [800, 1400] },
  { sale: [110_000, 190_000], rent: [550, 950] },
] as const;
/** What a metre of the other categories costs, measured by one of a flat; land goes by the hundred metres. */
const SHARE: Record<string, number> = { room: 0.8, house: 0.45, land: 1.5, commercial: 0.9, garage: 0.35 };

interface Priced {
  /** Where `aHouse` has put it. */
  address: number;
  /** As `areaOf` gives it. */
  area: number;
  category?: string;
  deal: 'sale' | 'rent';
  /** From 0 to 1: how dear it is among its like. */
  rank: number;
}

/** Prices belong to the place and the size, and are rounded as people round them. */
export const aPrice = ({ address, area, category = 'flat', deal, rank }: Priced) => {
  const [low, high] = METRE[Math.floor(address / 10_000_000) - 1]![deal];
  const step = deal === 'sale' ? 50_000 : 1000;
  const price = area * (low + (high - low) * rank) * (SHARE[category] ?? 1);
  return Math.max(step, Math.round(price / step) * step);
};

/** A flat of this size has so many rooms, as the id of the option. */
export const roomsOf = (area: number) => 1045 + [28, 45, 65, 90].filter((least) => area >= least).length;
