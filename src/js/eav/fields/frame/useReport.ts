import { useMemo } from 'react';
import type { FieldViewProps } from '@/eav/forms';
import { DebounceConstants, debounce } from '@/utils/debounce';

/**
 * Tells the page of a change: once for a burst of them, with the last values. A report that waits when its view goes is
 * still made.
 */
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
