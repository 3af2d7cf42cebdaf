import { useCallback } from 'react';
import { tellFailure, useAuthorizationNetworkService } from '@/services/network';
import { requestFilterLocation, requestGeoDetail, requestStations } from './requests';

/** Tells the user of a failure. The caller gets the rejection, too, but need not report it again. */
async function told<T>(reply: Promise<T>): Promise<T> {
  try {
    return await reply;
  } catch (failure) {
    tellFailure(failure);
    throw failure;
  }
}

/** Turns the text of an address, or a point, into an address that a record can hold. */
export function useGeoDetail() {
  const { loading, hasError, download } = useAuthorizationNetworkService();
  const fetchGeoDetail = useCallback(
    (params: { query: string }) => told(requestGeoDetail(download, params)),
    [download],
  );
  return { loading, hasError, fetchGeoDetail };
}

/** Finds the place that an address means to the filters of lists. */
export function useFilterGeoDetail() {
  const first = useAuthorizationNetworkService();
  const then = useAuthorizationNetworkService();
  const fetchFilterGeoDetail = useCallback(
    ({ query }: { query: string }) => told(requestFilterLocation(first.download, then.download, query)),
    [first.download, then.download],
  );
  return { loading: first.loading || then.loading, hasError: then.hasError, fetchFilterGeoDetail };
}

/** Finds metro stations by a part of their name, for a suggestion picker, which reports failures itself. */
export function useUndergrounds() {
  const { loading, hasError, download } = useAuthorizationNetworkService();
  const fetchNewSections = useCallback((term: string) => requestStations(download, term), [download]);
  return { loading, hasError, fetchNewSections };
}
