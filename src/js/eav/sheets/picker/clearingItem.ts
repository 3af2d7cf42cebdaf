/** The key of the option "Не заполнено", which empties a field. Pages add it to the field's own options. */
export const CLEARING_KEY = 'not_selected';

/** Items are options, records or models, so the clearing one is recognised by its key or its id. */
export function isClearingItem(item: unknown): boolean {
  if (typeof item !== 'object' || item === null) return false;
  if ('key' in item && item.key === CLEARING_KEY) return true;
  if (!('isSpecial' in item && 'id' in item)) return false;
  const { id } = item;
  return (typeof id === 'object' && id !== null && 'special' in id ? id.special : id) === CLEARING_KEY;
}
