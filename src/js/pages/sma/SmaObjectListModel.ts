import type { ComponentType } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import type { EAVFieldsWithValues, EavModel } from '@/eav/model';
import { numberToPrettyStringFixed, SPECIAL_SYMBOLS } from '@/utils/numbers';

const { ruble, square_symbol } = SPECIAL_SYMBOLS;

/** The settings for the application from which an analysis takes its objects. */
export interface SmaSource<M extends EavModel = EavModel> {
  Component: ComponentType<{ item: M; onPress: (item: M) => void; style: StyleProp<ViewStyle> }>;
  /** The field with the price of a square metre. */
  sqrPrice: string;
}

/** Reads a price. Undefined for an empty field, a field of another type, or an invalid amount. */
export function parsePriceField({ field }: { field: EAVFieldsWithValues | undefined }) {
  const money = field?.type === 'money' ? field.getMainValue<'money'>() : undefined;
  const value = Number.parseFloat(String(money?.value));
  return Number.isFinite(value) ? { value, sign: money?.currency?.sign ?? ruble } : undefined;
}

function averageOf(objects: readonly EavModel[], external_id: string) {
  const prices = objects.flatMap((object) => parsePriceField({ field: object.getField(external_id) }) ?? []);
  return prices.length > 0 ? prices.reduce((sum, { value }) => sum + value, 0) / prices.length : undefined;
}

/** One group of an analysis. The average ignores currencies, and is shown in that of the last object. */
export class SmaObjectListModel {
  readonly count: number;
  readonly isHidden: boolean;
  readonly averagePrice: number | undefined;
  readonly averageSqrPrice: number | undefined;
  readonly averageArePrice: number | undefined;
  readonly sign: string;
  readonly Component: SmaSource['Component'];

  constructor(
    readonly title: string,
    readonly objects: readonly EavModel[],
    source: SmaSource,
  ) {
    this.count = objects.length;
    this.isHidden = this.count === 0;
    this.averagePrice = averageOf(objects, 'price');
    this.averageSqrPrice = averageOf(objects, source.sqrPrice);
    this.averageArePrice = averageOf(objects, 'price_per_are');
    this.sign = parsePriceField({ field: objects.at(-1)?.getField('price') })?.sign ?? ruble;
    this.Component = source.Component;
  }

  get averagesText(): string {
    const amount = (value: number | undefined, unit = '') =>
      numberToPrettyStringFixed(value, 3, '...', ',', ` ${this.sign}${unit}`);
    return [
      'Средняя цена',
      amount(this.averagePrice),
      amount(this.averageSqrPrice, `/м${square_symbol}`),
      amount(this.averageArePrice, '/сот.'),
    ].join(' - ');
  }
}
