import type { FilterEntry } from '@/eav/model';
import type { GeoPoint, TBBox } from '@/utils/geo';

/** A place of the platform: a city, a metro station, or what the saved settings name. */
export interface PlaceItem {
  id: number;
  type: string;
  fullName: string;
  locationInfo?: { id?: number; boundedBy?: TBBox | null; [member: string]: unknown };
  /** Sent and saved unchanged for as long as the user leaves the choice as it was saved. */
  saved?: { values: FilterEntry['values']; view_state: unknown };
}

/** An address as the geocoder tells it, from its widest part to the narrowest. */
export interface GeocodedAddress {
  text: string;
  details: { id: number; geoType: string; locationInfo?: PlaceItem['locationInfo'] }[];
  geo: GeoPoint;
  geoCachedInfo?: unknown;
}

/** What an address filter holds, one at most. */
export type AddressItem = PlaceItem | GeocodedAddress;
