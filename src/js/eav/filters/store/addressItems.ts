import type { FilterEntry } from '@/eav/model';
import type { GeoPoint, TBBox } from '@/utils/geo';

/** A place known to the platform: a city, a metro station, or a place from the saved settings. */
export interface PlaceItem {
  id: number;
  type: string;
  fullName: string;
  locationInfo?: { id?: number; boundedBy?: TBBox | null; [member: string]: unknown };
  /** The saved values. They are sent and saved unchanged until the user changes the choice. */
  saved?: { values: FilterEntry['values']; view_state: unknown };
}

/** An address from the geocoder, with its parts from the widest to the narrowest. */
export interface GeocodedAddress {
  text: string;
  details: { id: number; geoType: string; locationInfo?: PlaceItem['locationInfo'] }[];
  geo: GeoPoint;
  geoCachedInfo?: unknown;
}

/** The value of an address filter, which holds at most one place. */
export type AddressItem = PlaceItem | GeocodedAddress;
