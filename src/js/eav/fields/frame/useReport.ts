import { useMemo } from 'react';
import type { FieldViewProps } from '@/eav/forms';
import { DebounceConstants, debounce } from '@/utils/debounce';

/** Reports a change to the page, debounced, with the last values. A pending report is flushed on unmount. */
export function useReport(
  { controller, onUpdate }: FieldViewProps,
  delay: keyof typeof DebounceConstants,
): (values: unknown[]) => void {
  const { external_id } = controller.fieldOptions;
  return useMemo(
    () => debounce((values: unknown[]) => onUpdate?.({ external_id, values }), DebounceConstants[delay]),
    [external_id, onUpdate, delay],
  );
}
