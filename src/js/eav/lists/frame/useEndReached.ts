import { useEffect, useRef } from 'react';

interface Pages {
  data: readonly unknown[];
  nextPage: () => void;
  refreshing: boolean;
  nextPageLoading: boolean;
  failureText?: string;
}

/**
 * A list's `onEndReached`. With short rows the end is reached while the page still counts as loading, and the list
 * fires only once: that call is repeated when the loading is over.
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
