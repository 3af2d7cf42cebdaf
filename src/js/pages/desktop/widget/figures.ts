import type { EavModel } from '@/eav/model';

/** A figure of the platform, which may come as text; 0 for what is no number. */
export const figureOf = (value: unknown) => {
  const number = Number(value);
  return Number.isFinite(number) ? number : 0;
};

/** The number in a record's field, as the platform writes it; 0 where it has none. */
export const getValueFromIntegerField = (model: EavModel, external_id: string) =>
  model.getField(external_id)?.getMainValue<'integer'>()?.value ?? 0;
