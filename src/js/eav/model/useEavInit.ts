import { useEffect, useState } from 'react';
import { getApplicationInitUrl, useAuthorizationNetworkService } from '@/services/network';
import { EAVInitApplicationData } from './EAVInitApplicationData';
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

  useEffect(() => {
    if (dontLoadOnStart) return;
    let asked = true;
    download<{ data: InitData }>({ url: getApplicationInitUrl({ application: alias }) }).then(
      ({ data }) => {
        if (asked) setInitData(new EAVInitApplicationData(data));
      },
      // `hasError` tells the screen, and the network layer has told the user.
      () => undefined,
    );
    return () => {
      asked = false;
    };
  }, [alias, dontLoadOnStart, download]);

  return { initData, loading, hasError };
}
