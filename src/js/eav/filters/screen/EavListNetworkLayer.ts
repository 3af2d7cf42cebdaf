import type { ApplicationReference, FilterEntry } from '@/eav/model';
import { type SearchReply, searchBody } from '@/eav/requests';
import { getSearchUrl, NetworkService } from '@/services/network';

/** Requests how many records a filter finds, without the records. */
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
