import type { IResultLocationByGeocode } from '@/eav/forms';
import { api_endpoint, type NetworkService } from '@/services/network';
import type { GeoPoint, TBBox } from '@/utils/geo';

type Send = NetworkService['fetch'];

interface Reply<T> {
  data: T;
}

const url = (path: string) => `${api_endpoint}/geo-suggest/${path}`;

export const requestGeoDetail = (send: Send, params: { query: string }) =>
  send<Reply<IResultLocationByGeocode>>({ url: url('get-result-by-geocode'), params });

/** A place as the platform remembers it from an earlier search. */
export interface CachedPlace {
  title: string;
  /** What kind of place it is. */
  kind: string;
  coordinates: [lng: number, lat: number];
  /** More data of the place. The app only sends it back. */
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

/** Rejects without a reason where there is no such place. */
export async function requestFilterLocation(
  sendFirst: Send,
  sendThen: Send,
  request: string,
): Promise<FilterLocation> {
  const { data: places } = await sendFirst<Reply<CachedPlace[]>>({
    url: url('geocode-cached'),
    params: { request },
  });
  const [place] = places;
  if (!place) throw undefined;
  const { title, kind, meta } = place;
  const [lng, lat] = place.coordinates;
  const { data } = await sendThen<Reply<Omit<FilterLocation, 'geoCachedInfo'>>>({
    url: url('geocode-for-search'),
    method: 'POST',
    body: { address: title, title, kind, lat, lng, meta },
  });
  return { ...data, geoCachedInfo: place };
}

export interface FoundStation {
  id: number;
  title: string;
  line: { title: string; color: string };
}

/** The same for every address: the platform's search knows only the stations of this region. */
const STATIONS_REGION = 7;

export const requestStations = (send: Send, term: string) =>
  send<Reply<FoundStation[]>>({
    url: url('undergrounds'),
    params: { term, locationId: STATIONS_REGION },
  });
