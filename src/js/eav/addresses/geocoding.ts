import { useCallback } from 'react';
import type { IResultLocationByGeocode } from '@/eav/forms';
import { api_endpoint, useAuthorizationNetworkService } from '@/services/network';
import type { GeoPoint, TBBox } from '@/utils/geo';
import { tellFailure } from './tellFailure';

const geo = (path: string) => `${api_endpoint}/geo-suggest/${path}`;

interface Reply<T> {
  data: T;
}

/** Turns the text of an address, or a point, into an address that a record can hold. */
export function useGeoDetail() {
  const { loading, hasError, download } = useAuthorizationNetworkService();
  const fetchGeoDetail = useCallback(
    async (params: { query: string }) => {
      try {
        return await download<Reply<IResultLocationByGeocode>>({ url: geo('get-result-by-geocode'), params });
      } catch (failure) {
        tellFailure(failure);
        throw failure;
      }
    },
    [download],
  );
  return { loading, hasError, fetchGeoDetail };
}

/** A place as the platform remembers it from an earlier search. */
export interface CachedPlace {
  title: string;
  /** What kind of place it is. */
  kind: string;
  coordinates: [lng: number, lat: number];
  /** The platform's own business. */
  meta: unknown;
  text: string;
}

/** A place that lists can be filtered by, its parts from the widest to the narrowest. */
export interface FilterLocation {
  text: string;
  details: {
    id: number;
    geoType: string;
    locationInfo?: { id?: number; boundedBy?: TBBox | null; [member: string]: unknown };
  }[];
  geo: GeoPoint;
  geoCachedInfo: CachedPlace;
}

/** Finds the place that an address means to the lists' filters; rejects without a reason when there is none. */
export function useFilterGeoDetail() {
  const places = useAuthorizationNetworkService();
  const details = useAuthorizationNetworkService();
  const findPlaces = places.download;
  const findDetails = details.download;
  const fetchFilterGeoDetail = useCallback(
    async ({ query }: { query: string }): Promise<FilterLocation> => {
      const { data: found } = await findPlaces<Reply<CachedPlace[]>>({
        url: geo('geocode-cached'),
        params: { request: query },
      });
      const [place] = found;
      if (!place) throw undefined;
      const { title, kind, meta } = place;
      const [lng, lat] = place.coordinates;
      const { data } = await findDetails<Reply<Omit<FilterLocation, 'geoCachedInfo'>>>({
        url: geo('geocode-for-search'),
        method: 'POST',
        body: { address: title, title, kind, lat, lng, meta },
      });
      return { ...data, geoCachedInfo: place };
    },
    [findPlaces, findDetails],
  );
  return { loading: places.loading || details.loading, hasError: details.hasError, fetchFilterGeoDetail };
}

export interface FoundStation {
  id: number;
  title: string;
  line: { title: string; color: string };
}

/** Whatever the address: the platform's search knows the stations of one region. */
const STATIONS_REGION = 7;

/** Finds metro stations by a part of their name, for a suggestion picker. */
export function useUndergrounds() {
  const { loading, hasError, download } = useAuthorizationNetworkService();
  const fetchNewSections = useCallback(
    (term: string) =>
      download<Reply<FoundStation[]>>({
        url: geo('undergrounds'),
        params: { term, locationId: STATIONS_REGION },
      }),
    [download],
  );
  return { loading, hasError, fetchNewSections };
}
