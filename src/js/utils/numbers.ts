export const SPECIAL_SYMBOLS = { ruble: '₽', square_symbol: '²', dot: '•', mask_elliptical: '…' } as const;

export interface NumberParts {
  sign: '-' | '';
  integer: string;
  fractional: string | undefined;
}

/** Splits the text of a number at the point, and keeps only the sign and the digits. */
export function numberParse(text: string): NumberParts {
  const [integer = '', fractional = ''] = text.split('.');
  return {
    sign: text.startsWith('-') ? '-' : '',
    integer: integer.replace(/[^0-9]/g, ''),
    fractional: fractional.replace(/[^0-9]/g, '') || undefined,
  };
}

const grouped = (digits: string) => digits.replace(/\B(?=(\d{3})+$)/g, ' ');

/** 1234567.891 becomes "1 234 567,891". */
export function numberToPrettyString(value: number | string | null | undefined, separator = ','): string {
  const { sign, integer, fractional } = numberParse(String(value ?? ''));
  return sign + grouped(integer) + (fractional ? separator + fractional : '');
}

/** A number in groups of three, rounded to `digits` after the separator; a fraction of zeros alone is left out. */
export function numberToPrettyStringFixed(
  value: number | string,
  digits?: number,
  empty?: string,
  separator?: string,
  suffix?: string,
): string;
export function numberToPrettyStringFixed<Empty extends string | undefined = undefined>(
  value: number | string | null | undefined,
  digits?: number,
  empty?: Empty,
  separator?: string,
  suffix?: string,
): string | Empty;
export function numberToPrettyStringFixed(
  value: number | string | null | undefined,
  digits = 4,
  empty?: string,
  separator = ',',
  suffix = '',
): string | undefined {
  if (value === undefined || value === null) return empty;
  const number = typeof value === 'string' ? Number.parseFloat(value) : value;
  const { sign, integer, fractional } = numberParse(number.toFixed(digits));
  const shown = fractional && /[1-9]/.test(fractional) ? separator + fractional : '';
  return sign + grouped(integer) + shown + suffix;
}

const shortSuffixes = {
  si: ['к', 'м', 'млрд'],
  short: ['т', 'м', 'млрд'],
  middle: ['тыс', 'млн', 'млрд'],
} as const;

export type ShortNumberSuffixes = keyof typeof shortSuffixes;

/** 1500 becomes "1.50к". Other values than numbers are returned unchanged, negative numbers in full. */
export function toShortNumericString(value: number, digits?: number, suffixes?: ShortNumberSuffixes): string;
export function toShortNumericString<T>(
  value: T,
  digits?: number,
  suffixes?: ShortNumberSuffixes,
): T | string;
export function toShortNumericString(value: unknown, digits = 2, suffixes: ShortNumberSuffixes = 'si') {
  if (typeof value !== 'number' || Number.isNaN(value)) return value;
  const [thousand, million, billion] = shortSuffixes[suffixes];
  const [unit, suffix] =
    value >= 1e9 ? [1e9, billion] : value >= 1e6 ? [1e6, million] : value >= 1e3 ? [1e3, thousand] : [1, ''];
  return (value / unit).toFixed(value % unit === 0 ? 0 : digits) + suffix;
}

export const leftPadZero = (value: number) => (value < 10 ? `0${value}` : String(value));

/** Halves go up: 2.345 with two digits is 2.35. */
export const roundNumber = (value: number, digits = 0) => Math.round(value * 10 ** digits) / 10 ** digits;

/** An id that the platform has sent as text is its number; anything else stays as it is. */
export const asId = <T>(id: T): T | number => (typeof id === 'string' && /^\d+$/.test(id) ? Number(id) : id);
