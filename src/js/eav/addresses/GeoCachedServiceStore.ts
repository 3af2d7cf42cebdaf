import { type ObservableMap, observable } from 'mobx';
import type { AddressSuggestion } from '@/platform/suggestions';

/** Suggestions by the very text they were asked for, as long as the app runs. */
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
