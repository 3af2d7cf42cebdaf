import { createContext, useContext, useEffect, useRef } from 'react';
import type { BackHandler } from './BackHandlers';
import { navigationTree } from './NavigationTree';

const ComponentIdContext = createContext<string | undefined>(undefined);
export const NavigationProvider = ComponentIdContext.Provider;

/** The id of the surrounding screen or sheet; undefined outside any. */
export const useComponentId = () => useContext(ComponentIdContext);

/**
 * Handles the system's Back while the view's screen is the visible top one: no other handler gets the press.
 * If the handler changes, the new one takes the old one's place in the order.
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
