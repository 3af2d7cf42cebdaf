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

export const DESCRIPTIONS = [
  'Светлая квартира с видом во двор. Кирпичный дом, тихий подъезд, отзывчивые соседи. Рядом парк, школа и детский сад. Один взрослый собственник, свободная продажа.',
  'Удобная планировка, раздельный санузел, застеклённая лоджия. Окна выходят на две стороны. Документы готовы.',
  'Сделан качественный ремонт, остаются кухня и встроенные шкафы. До метро пять минут пешком.',
];

/** Prices look rounded as people round them. */
export const aPrice = (dice: Dice, from: number, to: number) =>
  dice.number(from / 50_000, to / 50_000) * 50_000;
