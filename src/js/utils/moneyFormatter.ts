/** Writes amounts with blanks between thousands, kopecks only where there are any, and the currency at the end. */
export const generateMoneyFormatter = (sign?: string) => (amount: number | string) => {
  const suffix = sign ? ` ${sign}` : '';
  const number = Number(String(amount).trim() || Number.NaN);
  if (!Number.isFinite(number)) return suffix;
  const [integer = '', fraction] = number.toFixed(2).split('.');
  const digits = integer.replace(/\B(?=(\d{3})+$)/g, ' ');
  return `${digits}${fraction === '00' ? '' : `.${fraction}`}${suffix}`;
};
