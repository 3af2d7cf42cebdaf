import { useCallback, useEffect, useState } from 'react';
import {
  asFetchError,
  type FetchErrorRecord,
  getApplicationInitUrl,
  useAuthorizationNetworkService,
} from '@/services/network';
import { EAVInitApplicationData } from './EAVInitApplicationData';
import { readInitData } from './read';
import type { ApplicationReference, InitData } from './types';

interface Options {
  application: Pick<ApplicationReference, 'alias'>;
  /** For screens that were given the init data by the one that opened them. */
  dontLoadOnStart?: boolean;
}

/** Loads an application's init data for the screen that calls it. */
export function useEavInit({ application: { alias }, dontLoadOnStart = false }: Options) {
  const { download, loading, hasError } = useAuthorizationNetworkService();
  const [initData, setInitData] = useState<EAVInitApplicationData>();
  const [failure, setFailure] = useState<FetchErrorRecord>();
  const [attempt, setAttempt] = useState(0);
  /** Loads the init data again, usually after a failure. */
  const reload = useCallback(() => setAttempt((before) => before + 1), []);

  useEffect(() => {
    if (dontLoadOnStart && attempt === 0) return;
    let asked = true;
    download<{ data: InitData }>({ url: getApplicationInitUrl({ application: alias }) }).then(
      ({ data }) => {
        // Read in an updater, so that an error in the data reaches the screen's error boundary.
        if (asked) setInitData(() => new EAVInitApplicationData(readInitData(data)));
      },
      (error: unknown) => {
        if (asked) setFailure(asFetchError(error));
      },
    );
    return () => {
      asked = false;
    };
  }, [alias, dontLoadOnStart, download, attempt]);

  return { initData, loading, hasError, failure, reload };
}
