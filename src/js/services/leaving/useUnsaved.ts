import { useEffect, useRef } from 'react';
import { useComponentId } from '@/services/navigation';
import { watchUnsaved } from './unsaved';

/** Tells that the view's screen may hold unsaved input. Input that is still being sent counts, too. */
export function useUnsaved(holds: () => boolean) {
  const componentId = useComponentId();
  const latest = useRef(holds);
  useEffect(() => {
    latest.current = holds;
  });
  useEffect(() => watchUnsaved({ componentId, holds: () => latest.current() }), [componentId]);
}
