import { useRef, useState } from 'react';

/** The request of a button. Ignores presses while it runs, and after a success, when the screen closes. */
export function useRequest() {
  const isTaken = useRef(false);
  const [loading, setLoading] = useState(false);
  const run = async (request: () => Promise<boolean>) => {
    if (isTaken.current) return;
    isTaken.current = true;
    setLoading(true);
    try {
      isTaken.current = await request();
    } finally {
      setLoading(false);
    }
  };
  return { loading, run };
}
