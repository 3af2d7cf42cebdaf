/*
 * Builds the requests that look for the records of a relation field and reads the replies into
 * sections. A form's service posts to the search address of the application and gets relation
 * values, while a filter's service asks the autocomplete and gets shorter hits. Both pass their
 * replies through readSections with a reader for their kind of record. The request builders stand
 * apart from the classes, so a hook with its own way of sending can use them as well.
 */
import { type RelationValue, readRelationValue } from '@/eav/model';
import { readEach } from '@/services/answers';
import { API_EAV_URLS, getSearchUrl, NetworkService } from '@/services/network';
import { asId } from '@/utils/numbers';
import type { AutocompleteHit } from './items';
import type { RelationFieldOptions } from './RelationItemModel';

/** Records found in one application. */
export interface FoundSection<T> {
  alias: string;
  title: string;
  data: T[];
}

export interface FoundSections<T> {
  data: FoundSection<T>[];
}

/**
 * Copies each section with its other properties and replaces only `data` by the records that
 * `read` returns, so the reply itself is not changed.
 */
export const readSections = <T>(reply: FoundSections<T>, read: (item: T) => T): FoundSection<T>[] =>
  readEach('A section of found records', reply.data, (section) => ({
    ...section,
    data: readEach('A found record', section.data, read),
  }));

const targetParams = ({ field_id, extended_field_id }: RelationFieldOptions) => ({
  field_id,
  extended_field_id,
});

/** `query` is the typed text, or names the one record to fetch. */
const relationRequest = (options: RelationFieldOptions, query: object) => ({
  url: getSearchUrl(options.application_name ?? '', 'relation'),
  method: 'POST',
  body: { ...query, target_params: targetParams(options) },
});

export const relationSearch = (options: RelationFieldOptions, query: string) =>
  relationRequest(options, { query, limit: 10 });

/**
 * Names the field by application and external id, not by the numeric ids that the relation search
 * sends.
 */
export const autocomplete = ({ application_name, external_id }: RelationFieldOptions, query: string) => ({
  url: API_EAV_URLS.AUTOCOMPLETE,
  params: { query, application_name, external_id },
});

export abstract class AbstractRelationItemsNetworkService<T> extends NetworkService {
  /**
   * Fixed for the life of the service, so a search for another field needs another instance.
   */
  readonly fieldOptions: RelationFieldOptions;

  constructor({ fieldOptions }: { fieldOptions: RelationFieldOptions }) {
    super();
    this.fieldOptions = fieldOptions;
  }

  abstract search(text: string): Promise<FoundSection<T>[]>;
}

/** Finds the records to which a field of a form may refer. */
export class RelationItemsNetworkService extends AbstractRelationItemsNetworkService<RelationValue> {
  getTargetParams() {
    return targetParams(this.fieldOptions);
  }

  async search(text: string) {
    const reply = await this.fetch<FoundSections<RelationValue>>(relationSearch(this.fieldOptions, text));
    return readSections(reply, readRelationValue);
  }

  /** Fetches one known record as a relation value. */
  async fetchSpecificModel({ alias, id }: { alias: string; id: number }) {
    // The reply has the same sections as a search, so the record is the first one of the first
    // section. A caller must be ready for an empty list.
    const reply = await this.fetch<FoundSections<RelationValue>>(
      relationRequest(this.fieldOptions, { query: { alias, id }, strict: true }),
    );
    return readSections(reply, readRelationValue);
  }
}

/** Finds the values of a list's filter. */
export class FilterRelationItemsNetworkService extends AbstractRelationItemsNetworkService<AutocompleteHit> {
  async search(text: string) {
    const reply = await this.fetch<FoundSections<AutocompleteHit>>(autocomplete(this.fieldOptions, text));
    // The converted id must come after the spread, or the raw one would overwrite it.
    return readSections(reply, (hit) => ({ ...hit, id: asId(hit.id) }));
  }
}
