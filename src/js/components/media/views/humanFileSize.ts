const decimalUnits = ['kB', 'MB', 'GB', 'TB', 'PB', 'EB', 'ZB', 'YB'];
const binaryUnits = ['КБ', 'МБ', 'ГБ', 'ТБ', 'ПБ', 'EiB', 'ZiB', 'YiB'];

/** A number of bytes as a person reads it; `decimal` counts in thousands and has international units. */
export function humanFileSize(bytes: number, decimal = false, digits = 1): string {
  const step = decimal ? 1000 : 1024;
  if (Math.abs(bytes) < step) return `${bytes} B`;
  const units = decimal ? decimalUnits : binaryUnits;
  let size = bytes / step;
  let unit = 0;
  // A size that rounds up to 1000 or 1024 is written in the next unit.
  while (Number(Math.abs(size).toFixed(digits)) >= step && unit < units.length - 1) {
    size /= step;
    unit++;
  }
  return `${size.toFixed(digits)} ${units[unit]}`;
}
