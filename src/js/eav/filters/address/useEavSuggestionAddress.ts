import { useCallback } from 'react';
import type { ItemsSection } from '@/components/selection';
import { useYandexGeoSuggest } from '@/eav/addresses';
import type { AddressSuggestion } from '@/platform/suggestions';
import { asRecord, readEach } from '@/services/answers';
import type { PlaceItem } from '../store';
import { type PlaceSuggestions, useZemlarGeoSuggestion } from './useZemlarGeoSuggestion';

/** The type of an address of which only the text is known. It must be looked up before a search. */
export const ADDRESS_TEXT = 'addresses';

const toItem = ({ displayText, point, type }: AddressSuggestion): PlaceItem & { kind?: string } => ({
  id: (point?.lng ?? 0) + (point?.lat ?? 0),
  type: ADDRESS_TEXT,
  fullName: displayText,
  kind: type,
  locationInfo: { center: point },
});

const readPlaces = (found: { items?: PlaceItem[] | null } | undefined) =>
  readEach('A found place', found?.items, asRecord);

/** Cities, metro stations and addresses in the platform's order; only addresses if it has not answered. */
export function mergeSuggestions(
  places: PlaceSuggestions | undefined,
  addresses: readonly AddressSuggestion[],
): ItemsSection<PlaceItem>[] {
  const { sortOrder = [ADDRESS_TEXT], suggestions = {} } = places?.data ?? {};
  const sections: Record<string, ItemsSection<PlaceItem>> = {
    addresses: { title: 'Адрес', key: 'address', data: addresses.map(toItem) },
    undergrounds: { title: 'Метро', key: 'undergrounds', data: readPlaces(suggestions.undergrounds) },
    cities: { title: 'Город', key: 'cities', data: readPlaces(suggestions.cities) },
  };
  return sortOrder.flatMap((key) => sections[key] ?? []).filter(({ data }) => data.length > 0);
}

/** If one source fails, the other's results are used. If both fail, that is a failure, not an empty result. */
export async function joinSuggestions(
  fromPlatform: Promise<PlaceSuggestions>,
  fromMap: Promise<readonly AddressSuggestion[]>,
) {
  const [places, addresses] = await Promise.allSettled([fromPlatform, fromMap]);
  if (places.status === 'fulfilled') {
    return mergeSuggestions(places.value, addresses.status === 'fulfilled' ? addresses.value : []);
  }
  if (addresses.status === 'fulfilled') return mergeSuggestions(undefined, addresses.value);
  throw places.reason;
}

/** What an address filter offers for a typed text. */
export function useEavSuggestionAddress({ limit }: { limit: number }) {
  const platform = useZemlarGeoSuggestion();
  const map = useYandexGeoSuggest({ limit });
  const findPlaces = platform.fetchNewSections;
  const findAddresses = map.fetchNewSections;
  const fetchNewSections = useCallback(
    (query: string) => joinSuggestions(findPlaces(query), findAddresses(query)),
    [findPlaces, findAddresses],
  );
  return {
    loading: platform.loading || map.loading,
    hasError: platform.hasError || map.hasError,
    fetchNewSections,
  };
}
