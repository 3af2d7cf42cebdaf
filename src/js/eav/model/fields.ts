import type { EavFieldType, FieldRecord, ValueItems } from './types';

// Texts and numbers may come bare, without the record around them.
const item = (value: unknown) => (typeof value === 'object' && value !== null ? value : { value });

/** The property without which an item of the type counts as missing. An amount or a text may be empty. */
const essence: Partial<Record<EavFieldType, string>> = {
  date: 'value',
  relation: 'value',
  phone: 'value',
  boolean: 'value',
  address: 'location',
};

export function holdsValue(type: EavFieldType, value: unknown): boolean {
  // A date may be a range instead of a point.
  if (type === 'date' && ('from' in item(value) || 'to' in item(value))) return true;
  const member = essence[type];
  const held = member ? (item(value) as Record<string, unknown>)[member] : value;
  return held !== null && held !== undefined;
}

/** The value items of a field; the caller names the field's type: `valuesOf<'money'>(field)`. */
export const valuesOf = <T extends EavFieldType = 'text'>(
  field: Pick<FieldRecord, 'values'> | null | undefined,
): ValueItems[T][] => (field?.values ?? []).map(item) as ValueItems[T][];

export const mainValue = <T extends EavFieldType = 'text'>(
  field: Pick<FieldRecord, 'values'> | null | undefined,
): ValueItems[T] | undefined => {
  const first = field?.values?.[0];
  return first === undefined || first === null ? undefined : (item(first) as ValueItems[T]);
};

/** The id of the chosen option: options stand bare in a category field and as records in a relation field. */
export const chosenId = (field: Pick<FieldRecord, 'values'> | null | undefined): number | undefined => {
  const main = mainValue<'json'>(field) as { id?: unknown; value?: { id?: unknown } } | undefined;
  const id = main?.value?.id ?? main?.id;
  return id === undefined || id === null ? undefined : Number(id);
};
