import { SPECIAL_SYMBOLS } from '@/utils/numbers';
import { PLURAL_FORMS_CONSTANTS, pluralForm } from '@/utils/plural';

// Without a number there is no unit.

export const inRoubles = (sum: string) => sum && `${sum} ${SPECIAL_SYMBOLS.ruble}`;

export const inYears = (years: number) =>
  Number.isNaN(years) ? '' : `${years} ${pluralForm(years, PLURAL_FORMS_CONSTANTS.years)}`;
