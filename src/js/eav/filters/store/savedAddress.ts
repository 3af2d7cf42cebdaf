import { convertStringBBox, type TBBox } from '@/utils/geo';
import type { PlaceItem } from './addressItems';
import { membersOf, type SavedField } from './savedFilter';

interface AddressViewState {
  tagsSource?: { id: number; text: string; type: string }[];
  locationName?: string;
  currentLocation?: { boundedBy?: TBBox | null };
}

/** The place named by the last tag in the saved state of an address filter. */
export function convertAddressViewStateToGeoLocation(viewState: unknown): PlaceItem | undefined {
  const tag = (membersOf(viewState) as AddressViewState).tagsSource?.at(-1);
  return tag && { fullName: tag.text, id: tag.id, type: tag.type };
}

/** A city has no tag: the state contains its name, and the entry its type and id. */
function placeWithoutTag({ values, viewState }: SavedField): PlaceItem | undefined {
  const { locationName } = membersOf(viewState) as AddressViewState;
  const [place] = (membersOf(values[0]).geo ?? []) as Pick<PlaceItem, 'id' | 'type'>[];
  return place && locationName ? { fullName: locationName, id: place.id, type: place.type } : undefined;
}

/** The saved place and its area. */
export function restoreAddress(saved: SavedField): { place?: PlaceItem; bound?: TBBox } {
  const place = convertAddressViewStateToGeoLocation(saved.viewState) ?? placeWithoutTag(saved);
  if (!place) return {};
  const { currentLocation } = saved.viewState as AddressViewState;
  const bound = currentLocation?.boundedBy;
  return {
    place:
      saved.values.length > 0
        ? { ...place, saved: { values: saved.values, view_state: saved.viewState } }
        : place,
    bound: bound ? convertStringBBox(bound) : undefined,
  };
}
