import { reaction } from 'mobx';
import { useCallback, useEffect, useState } from 'react';
import type { AbstractFilterFormController, FieldError } from '@/eav/forms';
import { VerticalLayoutAnimationNext } from '@/utils/layoutAnimation';

type FieldWithError = Pick<AbstractFilterFormController, 'error' | 'errorText'>;

/**
 * The error that a view shows under its field: hidden as soon as the user edits, until the field gets its next one. The
 * views that call it have no rows of their own, so a row's error counts as the field's.
 */
export function useLocalFieldError({ error, errorText }: FieldWithError) {
  const [hidden, hide] = useState<FieldError>();
  const clearLocalError = useCallback(() => hide(error), [error]);
  return { localError: error === hidden ? undefined : errorText, clearLocalError };
}

/** Lets the error's line come and go smoothly. */
export function useErrorAnimation(controller: FieldWithError) {
  useEffect(() => reaction(() => controller.error, VerticalLayoutAnimationNext), [controller]);
}
