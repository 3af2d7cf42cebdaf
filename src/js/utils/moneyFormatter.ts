import { numberToPrettyStringFixed, SPECIAL_SYMBOLS } from './numbers';

/** Writes amounts with spaces between thousands, kopecks only where there are any, and the currency at the end. */
export const generateMoneyFormatter = (sign?: string) => (amount: number | string) => {
  const suffix = sign ? ` ${sign}` : '';
  const number = Number(String(amount).trim() || Number.NaN);
  return Number.isFinite(number) ? numberToPrettyStringFixed(number, 2, '', '.', suffix) : suffix;
};

export const formatRoubles = generateMoneyFormatter(SPECIAL_SYMBOLS.ruble);
