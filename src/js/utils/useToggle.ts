import { useCallback, useState } from 'react';

/** A flag for the life of the screen, and a function that toggles it. */
export function useToggle({ initial = false }: { initial?: boolean } = {}) {
  const [state, setState] = useState(initial);
  const toggle = useCallback(() => setState((current) => !current), []);
  return { state, toggle };
}
