import type { AbstractTextInputWithModelModel, NumberRange } from '@/eav/forms';
import { plainAmount } from '@/utils/amount';

/** Brings a typed number to the nearest one that is allowed. An empty text counts as 0. */
export function keepInRange(model: AbstractTextInputWithModelModel, { min, max }: NumberRange) {
  const number = Number(plainAmount(model.value));
  if (max !== undefined && number > max) model.onChangeText(String(max));
  if (min !== undefined && number < min) model.onChangeText(String(min));
}
