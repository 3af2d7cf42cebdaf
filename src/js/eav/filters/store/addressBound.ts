import { convertStringBBox, type TBBox } from '@/utils/geo';
import type { AddressItem } from './addressItems';

/** Degrees from an address to each side of the area that is searched around it. */
const AROUND = 0.06;

/** The area of a city or an address. Undefined for other places, e.g. stations, and if data is missing. */
export function boundOfAddress(item: AddressItem): TBBox | undefined {
  if ('type' in item) {
    return item.type === 'city' ? (item.locationInfo?.boundedBy ?? undefined) : undefined;
  }
  const { details = [], geo } = item;
  if (details.at(-1)?.geoType === 'locality') {
    const town = details.findLast(({ geoType, locationInfo }) => geoType === 'locality' && locationInfo);
    const bound = town?.locationInfo?.boundedBy;
    return bound ? convertStringBBox(bound) : undefined;
  }
  const lat = Number(geo?.lat);
  const lng = Number(geo?.lng);
  if (details.length === 0 || Number.isNaN(lat) || Number.isNaN(lng)) return undefined;
  return {
    lowerCorner: { lat: lat - AROUND, lng: lng - AROUND },
    upperCorner: { lat: lat + AROUND, lng: lng + AROUND },
  };
}
