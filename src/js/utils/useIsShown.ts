import { useEffect, useRef } from 'react';

/** Tells what comes after a request whether its screen is still there. */
export function useIsShown() {
  const isShown = useRef(true);
  useEffect(() => {
    isShown.current = true;
    return () => {
      isShown.current = false;
    };
  }, []);
  return isShown;
}
