import { useCallback, useState } from 'react';
import { type AddressSuggestion, AddressSuggestions } from '@/platform/suggestions';
import { NetworkService } from '@/services/network';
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

/** Finds addresses for an items picker. Of the network service it only has the state. */
export class YandexGeoSuggestNetworkLayer extends NetworkService {
  readonly limit: number;
  private readonly source = new AddressSuggestions();

  constructor({ limit = LIMIT }: SuggestOptions = {}) {
    super();
    this.limit = limit;
  }

  async fetchYandexSuggest(query: string): Promise<AddressSuggestion[]> {
    this.setFetching(true);
    try {
      return await suggest(this.source, query, this.limit);
    } finally {
      this.setFetching(false);
    }
  }

  search(query: string) {
    return this.fetchYandexSuggest(query);
  }
}

/** The same for a view. */
export function useYandexGeoSuggest({ limit = LIMIT }: SuggestOptions = {}) {
  const [source] = useState(() => new AddressSuggestions());
  const [loading, setLoading] = useState(false);
  const fetchNewSections = useCallback(
    async (query: string) => {
      setLoading(true);
      try {
        return await suggest(source, query, limit);
      } finally {
        setLoading(false);
      }
    },
    [source, limit],
  );
  return { loading, hasError: false, fetchNewSections };
}
