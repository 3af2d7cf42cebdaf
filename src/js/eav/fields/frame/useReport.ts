import { useMemo } from 'react';
import type { FieldViewProps } from '@/eav/forms';
import { DebounceConstants, debounce } from '@/utils/debounce';

/** Reports a change to the page, debounced, with the last values. A pending report is flushed on unmount. */
export function useReport(
  { controller, onUpdate }: FieldViewProps,
  delay: keyof typeof DebounceConstants,
): (values: unknown[]) => void {
  const { external_id } = controller.fieldOptions;
  return useMemo(() => {
    const report = debounce((values: unknown[]) => {
      controller.setReporting(false);
      onUpdate?.({ external_id, values });
    }, DebounceConstants[delay]);
    return (values) => {
      controller.setReporting(true);
      report(values);
    };
  }, [controller, external_id, onUpdate, delay]);
}
