import type { ApplicationReference, FilterEntry } from '@/eav/model';
import { type SearchReply, searchBody } from '@/eav/requests';
import { getSearchUrl, NetworkService } from '@/services/network';

/** Counts what a filter finds, without finding it. */
export class EavListNetworkLayer extends NetworkService {
  readonly application: Pick<ApplicationReference, 'alias'>;
  readonly url: string;

  constructor({ application }: Pick<EavListNetworkLayer, 'application'>) {
    super();
    this.application = application;
    this.url = getSearchUrl(application.alias);
  }

  fetchMeta({ filters }: { filters: readonly FilterEntry[] }): Promise<SearchReply> {
    const body = searchBody({ app: this.application.alias, type_search: 'meta' }, { filters });
    return this.fetch({ url: this.url, method: 'POST', body });
  }
}
