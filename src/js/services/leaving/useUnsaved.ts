import { useEffect, useRef } from 'react';
import { useComponentId } from '@/services/navigation';
import { watchUnsaved } from './unsaved';

/** Says of the screen around it whether it holds something unsaved, and whether that is being sent. */
export function useUnsaved(holds: () => boolean, isSending?: () => boolean) {
  const componentId = useComponentId();
  const latest = useRef({ holds, isSending });
  useEffect(() => {
    latest.current = { holds, isSending };
  });
  useEffect(
    () =>
      watchUnsaved({
        componentId,
        holds: () => latest.current.holds(),
        isSending: () => Boolean(latest.current.isSending?.()),
      }),
    [componentId],
  );
}
