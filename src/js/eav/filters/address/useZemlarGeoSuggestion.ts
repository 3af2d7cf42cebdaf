import { useCallback } from 'react';
import { api_endpoint, useAuthorizationNetworkService } from '@/services/network';
import type { PlaceItem } from '../store';

export interface PlaceSuggestions {
  data?: {
    /** The kinds of places in the order in which to show them. */
    sortOrder?: string[];
    suggestions?: Partial<Record<'undergrounds' | 'cities', { items: PlaceItem[] }>>;
  };
}

const REGION = 3;

/** The platform's own places for a typed text. */
export function useZemlarGeoSuggestion() {
  const { loading, hasError, download } = useAuthorizationNetworkService();
  const fetchNewSections = useCallback(
    (query: string) =>
      download<PlaceSuggestions>({
        url: `${api_endpoint}/geo-suggest/suggest`,
        params: { query, regionId: REGION },
      }),
    [download],
  );
  return { loading, hasError, fetchNewSections };
}
