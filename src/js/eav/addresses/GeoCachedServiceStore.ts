import { type ObservableMap, observable } from 'mobx';
import type { AddressSuggestion } from '@/platform/suggestions';

/** Keeps suggestions by the searched text, until the app is closed. */
export class GeoCachedServiceStore {
  readonly cachedYandexGeocodeResults: ObservableMap<string, AddressSuggestion[]> = observable.map([], {
    deep: false,
  });

  getYandexCachedValueForQuery(query: string): AddressSuggestion[] | undefined {
    return this.cachedYandexGeocodeResults.get(query);
  }

  addYandexCachedValueForQuery(query: string, list: AddressSuggestion[]) {
    this.cachedYandexGeocodeResults.set(query, list);
  }
}

export const geoCachedServiceStore = new GeoCachedServiceStore();
export const useGeoCachedServiceStore = () => geoCachedServiceStore;
