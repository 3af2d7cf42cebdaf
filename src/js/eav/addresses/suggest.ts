import { useCallback, useState } from 'react';
import { type AddressSuggestion, AddressSuggestions } from '@/platform/suggestions';
import { NetworkService } from '@/services/network';
import { Latest } from '@/utils/Latest';
import { useObserved } from '@/utils/useObserved';
import { geoCachedServiceStore } from './GeoCachedServiceStore';

export interface SuggestOptions {
  /** The most suggestions that are kept of an answer. */
  limit?: number;
}

const LIMIT = 5;

/** A text that was searched before is answered at once from the cache; the fresh reply is cached for the next time. */
async function suggest(source: AddressSuggestions, query: string, limit: number) {
  const remembered = geoCachedServiceStore.getYandexCachedValueForQuery(query);
  const fresh = source.suggest(query).then((found) => {
    const list = found.slice(0, limit);
    geoCachedServiceStore.addYandexCachedValueForQuery(query, list);
    return list;
  });
  if (!remembered) return fresh;
  fresh.catch(() => {});
  return remembered;
}

/** Finds addresses for an items picker. Of `NetworkService` it uses only the state. */
export class YandexGeoSuggestNetworkLayer extends NetworkService {
  readonly limit: number;
  private readonly source = new AddressSuggestions();
  private readonly searches = new Latest();

  constructor({ limit = LIMIT }: SuggestOptions = {}) {
    super();
    this.limit = limit;
  }

  async fetchYandexSuggest(query: string): Promise<AddressSuggestion[]> {
    const isLatest = this.searches.begin();
    this.setFetching(true);
    try {
      return await suggest(this.source, query, this.limit);
    } finally {
      // Pickers ignore an answer to an older text. Without the spinner they would say that nothing was found.
      if (isLatest()) this.setFetching(false);
    }
  }

  search(query: string) {
    return this.fetchYandexSuggest(query);
  }
}

/** Suggests places, and tells whether a request is running. */
export function useYandexGeoSuggest(options?: SuggestOptions) {
  const [layer] = useState(() => new YandexGeoSuggestNetworkLayer(options));
  const loading = useObserved(useCallback(() => layer.loading, [layer]));
  const fetchNewSections = useCallback((query: string) => layer.search(query), [layer]);
  return { loading, hasError: false, fetchNewSections };
}
