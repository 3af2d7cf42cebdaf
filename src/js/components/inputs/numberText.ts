import { keepAmountChars, lostFirstDigits, wholeWithMark } from '@/utils/amount';

export interface NumberFormat {
  /** The character between thousands. */
  delimiter?: string;
  /** The decimal mark. */
  separator?: string;
  /** The most digits after the decimal mark. */
  precision?: number;
}

/** Formats a number during typing: separates thousands, limits the decimals, and accepts either mark. */
export function shapeNumber(
  text: string,
  { delimiter = '', separator = ',', precision = 0 }: NumberFormat,
  before = '',
): string {
  const marked = precision ? undefined : wholeWithMark(before, text);
  if (marked !== undefined) return marked;
  const amount = keepAmountChars(text);
  const sign = amount.startsWith('-') ? '-' : '';
  const [whole = '', ...rest] = amount.slice(sign.length).split(/[.,]/);
  const digits = lostFirstDigits(before, text) ? whole : whole.replace(/^0+(?=\d)/, '');
  const integer = digits.replace(/\B(?=(\d{3})+$)/g, delimiter);
  if (!rest.length || !precision) return sign + integer;
  return `${sign}${integer || 0}${separator}${rest.join('').slice(0, precision)}`;
}

/** The number that was typed; null if there are no digits. */
export function readNumber(text: string, { separator = ',' }: NumberFormat): number | null {
  if (!/\d/.test(text)) return null;
  return Number(text.replace(separator, '.').replace(/[^\d.-]/g, ''));
}

/** A stored number as its input first shows it. */
export const writeNumber = (value: number | null | undefined, format: NumberFormat) =>
  value === null || value === undefined
    ? ''
    : shapeNumber(value.toFixed(format.precision ?? 0).replace(/\.0+$/, ''), format);
