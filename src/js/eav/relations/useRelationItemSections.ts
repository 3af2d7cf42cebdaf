/*
 * Gives a component a search function for one relation field, along with the loading and error
 * state of its requests. The options decide whether the relation search or the autocomplete is
 * asked, and the replies of both are read into the same kind of sections.
 */
import { useCallback } from 'react';
import type { RelationValue } from '@/eav/model';
import { asRecord } from '@/services/answers';
import { useAuthorizationNetworkService } from '@/services/network';
import type { AutocompleteHit } from './items';
import type { RelationFieldOptions } from './RelationItemModel';
import { autocomplete, type FoundSection, type FoundSections, readSections, relationSearch } from './search';

type Found = RelationValue | AutocompleteHit;

/** Searches for the records of a relation field from a screen. */
export function useRelationItemSections(options: RelationFieldOptions) {
  const { download, loading, hasError } = useAuthorizationNetworkService();
  // Taken apart so that the callback depends on the single values. A caller may then pass a new
  // but equal options object at each render without getting a new function.
  const { SearchType, application_name, external_id, field_id, extended_field_id, needToDownloadNewItems } =
    options;

  const fetchNewSections = useCallback(
    async (text: string): Promise<FoundSection<Found>[]> => {
      // Only an explicit false turns the search off; undefined lets it run.
      if (!application_name || !external_id || needToDownloadNewItems === false) return [];
      const field = { application_name, external_id, field_id, extended_field_id };
      // Any other SearchType, also a missing one, leads to the autocomplete.
      const request = SearchType === 'search' ? relationSearch(field, text) : autocomplete(field, text);
      return readSections(await download<FoundSections<Found>>(request), asRecord);
    },
    [
      SearchType,
      application_name,
      external_id,
      field_id,
      extended_field_id,
      needToDownloadNewItems,
      download,
    ],
  );

  return { loading, hasError, fetchNewSections };
}
