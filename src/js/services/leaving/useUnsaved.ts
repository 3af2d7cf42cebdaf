import { useEffect, useRef } from 'react';
import { useComponentId } from '@/services/navigation';
import { watchUnsaved } from './unsaved';

/** Says of the screen around it whether it holds something unsaved. What is being sent still is. */
export function useUnsaved(holds: () => boolean) {
  const componentId = useComponentId();
  const latest = useRef(holds);
  useEffect(() => {
    latest.current = holds;
  });
  useEffect(() => watchUnsaved({ componentId, holds: () => latest.current() }), [componentId]);
}
