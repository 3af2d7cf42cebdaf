/** The choice "Не заполнено" that pages offer beside a field's own: it empties the field. */
export const CLEARING_KEY = 'not_selected';

/** Items are options, records or models; the clearing one is known by its key or by its id. */
export function isClearingItem(item: unknown): boolean {
  if (typeof item !== 'object' || item === null) return false;
  if ('key' in item && item.key === CLEARING_KEY) return true;
  if (!('isSpecial' in item && 'id' in item)) return false;
  const { id } = item;
  return (typeof id === 'object' && id !== null && 'special' in id ? id.special : id) === CLEARING_KEY;
}
