import { useCallback, useState } from 'react';
import { readJson, send } from '@/platform/http';
import { ApplicationDeviceInfoService } from '@/services/environment';
import { useObserved } from '@/utils/useObserved';
import { createUrlWithParams } from './createUrlWithParams';
import { NetworkService, type RequestRecord } from './NetworkService';
import { EHttpStatus } from './urls';

export interface NetworkHookOptions<T> {
  initial_data?: T;
  is_initial_loading?: boolean;
}

const stateOf = ({ loading, status, hasError }: NetworkService) => `${loading} ${status} ${hasError}`;

/** A network object of the screen's own. The screen is redrawn with its state, also when it observes nothing else. */
export function useAuthorizationNetworkService<T = unknown>({ initial_data }: NetworkHookOptions<T> = {}) {
  const [service] = useState(() => new NetworkService());
  useObserved(useCallback(() => stateOf(service), [service]));
  const [data, setData] = useState(initial_data);
  return {
    data,
    setData,
    loading: service.loading,
    status: service.status,
    hasError: service.hasError,
    setForceLoading: service.setForceFetching,
    download: service.fetch,
  };
}

export function useFetchVariables<T = unknown>({
  initial_data,
  is_initial_loading = false,
}: NetworkHookOptions<T> = {}) {
  const [data, setData] = useState(initial_data);
  const [loading, setLoading] = useState(is_initial_loading);
  const [hasError, setHasError] = useState(false);
  return { data, setData, loading, setLoading, hasError, setHasError };
}

type OpenRequest = Pick<RequestRecord, 'url' | 'method' | 'headers' | 'body' | 'params'>;

/** Sends requests without authorisation. */
export function useNetworkService<T = unknown>(options?: NetworkHookOptions<T>) {
  const { data, setData, loading, setLoading, hasError, setHasError } = useFetchVariables(options);

  const download = useCallback(
    async <Reply>({ url, method, headers, body, params }: OpenRequest): Promise<Reply> => {
      setLoading(true);
      try {
        const response = await send(createUrlWithParams(url, params), {
          method,
          headers: {
            Accept: 'application/json',
            'Content-Type': 'application/json',
            ...ApplicationDeviceInfoService.getDefaultHeadersForRequest(),
            ...headers,
          },
          body: JSON.stringify(body),
        });
        if (response.status !== EHttpStatus.success) throw { response };
        return await readJson<Reply>(response);
      } catch (failure) {
        setHasError(true);
        throw failure;
      } finally {
        setLoading(false);
      }
    },
    [setLoading, setHasError],
  );
  return { data, setData, loading, hasError, download };
}
