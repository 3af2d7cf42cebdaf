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
  /** Asks once more, as a rule after a failure. */
  const reload = useCallback(() => setAttempt((before) => before + 1), []);

  useEffect(() => {
    if (dontLoadOnStart && attempt === 0) return;
    let asked = true;
    download<{ data: InitData }>({ url: getApplicationInitUrl({ application: alias }) }).then(
      ({ data }) => {
        // As an updater, so that an unreadable answer reaches the screen's error boundary and leaves no spinner.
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
