import type { ApartmentsInfo } from '@/configs/new-buildings';
import { numberToPrettyStringFixed, SPECIAL_SYMBOLS } from '@/utils/numbers';

export const priceFrom = (price: number) =>
  `от ${numberToPrettyStringFixed(price, 3)} ${SPECIAL_SYMBOLS.ruble}`;

export const unitPriceFrom = (price: number) =>
  `${priceFrom(Math.trunc(price))}/м${SPECIAL_SYMBOLS.square_symbol}`;

/** The price of flats of one size. They may be sold out, or have no published price. */
export const rowPrice = ({ count, minPrice }: Pick<ApartmentsInfo, 'count' | 'minPrice'>) =>
  count > 0 && minPrice > 0 ? priceFrom(minPrice) : '-';
