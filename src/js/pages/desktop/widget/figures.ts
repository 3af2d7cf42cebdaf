import type { EavModel } from '@/eav/model';

/** A number from the platform, which may be a text. 0 for an invalid one. */
export const figureOf = (value: unknown) => {
  const number = Number(value);
  return Number.isFinite(number) ? number : 0;
};

/** The number in a record's field, as the platform writes it. 0 if there is none. */
export const getValueFromIntegerField = (model: EavModel, external_id: string) =>
  model.getField(external_id)?.getMainValue<'integer'>()?.value ?? 0;
