import { useRef, useState } from 'react';

/** A button's request: a press while it runs does nothing, nor does one after a success, while the screen closes. */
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
