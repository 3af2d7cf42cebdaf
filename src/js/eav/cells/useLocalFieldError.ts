import { reaction } from 'mobx';
import { useCallback, useEffect, useState } from 'react';
import type { AbstractFilterFormController, FieldError } from '@/eav/forms';
import { VerticalLayoutAnimationNext } from '@/utils/layoutAnimation';

type FieldWithError = Pick<AbstractFilterFormController, 'error' | 'errorText'>;

/**
 * The error that a view shows under its field. It is hidden when the user edits the field, until the next
 * error. These views have no rows, so the error of a row counts as the field's.
 */
export function useLocalFieldError({ error, errorText }: FieldWithError) {
  const [hidden, hide] = useState<FieldError>();
  const clearLocalError = useCallback(() => hide(error), [error]);
  return { localError: error === hidden ? undefined : errorText, clearLocalError };
}

/** Animates the appearance and disappearance of the error. */
export function useErrorAnimation(controller: FieldWithError) {
  useEffect(() => reaction(() => controller.error, VerticalLayoutAnimationNext), [controller]);
}
