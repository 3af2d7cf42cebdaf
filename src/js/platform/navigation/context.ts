import { createContext, useContext, useEffect, useRef } from 'react';
import type { BackHandler } from './BackHandlers';
import { navigationTree } from './NavigationTree';

const ComponentIdContext = createContext<string | undefined>(undefined);
export const NavigationProvider = ComponentIdContext.Provider;

/** The id of the screen or sheet that a view stands in; none outside any. */
export const useComponentId = () => useContext(ComponentIdContext);

/**
 * Answers the system's back while the view's screen is the visible top one; the press ends here.
 * A handler that changes between drawings keeps its place.
 */
export function useHardwareBack(handler: BackHandler) {
  const componentId = useComponentId();
  const latest = useRef(handler);
  latest.current = handler;
  useEffect(
    () => (componentId ? navigationTree.back.bind(componentId, () => latest.current()) : undefined),
    [componentId],
  );
}
