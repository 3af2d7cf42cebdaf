import type { AbstractTextInputWithModelModel, NumberRange } from '@/eav/forms';
import { plainAmount } from '@/utils/amount';

/** Replaces a typed number by the nearest allowed one. An empty text counts as 0. */
export function keepInRange(model: AbstractTextInputWithModelModel, { min, max }: NumberRange) {
  const number = Number(plainAmount(model.value));
  if (max !== undefined && number > max) model.onChangeText(String(max));
  if (min !== undefined && number < min) model.onChangeText(String(min));
}
