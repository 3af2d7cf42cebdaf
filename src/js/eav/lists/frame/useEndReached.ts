import { useEffect, useRef } from 'react';

interface Pages {
  data: readonly unknown[];
  nextPage: () => void;
  refreshing: boolean;
  nextPageLoading: boolean;
  failureText?: string;
}

/**
 * A list's `onEndReached`. A page of low rows ends within reach as soon as it is drawn, while it still counts as loading,
 * and the list says so only once: that call is repeated when the loading is over.
 */
export function useEndReached({ data, nextPage, refreshing, nextPageLoading, failureText }: Pages) {
  const isLoading = refreshing || nextPageLoading;
  const missedFor = useRef<readonly unknown[]>(undefined);
  useEffect(() => {
    if (isLoading || missedFor.current !== data) return;
    missedFor.current = undefined;
    if (!failureText) nextPage();
  }, [isLoading, data, failureText, nextPage]);
  return () => {
    if (isLoading) missedFor.current = data;
    else nextPage();
  };
}
