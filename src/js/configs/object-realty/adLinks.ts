import { settings } from '@/platform/device';
import { asRecord, readEach } from '@/services/answers';
import { CurrentEnvironment } from '@/services/environment';
import { api_endpoint, NetworkService } from '@/services/network';
import { mainUserInfoStore } from '@/stores/mainUserInfo';
import { LaravelDate, type LaravelDateRecord } from '@/utils/dates';

export interface AdLinkRecord {
  id: number;
  channel?: string;
  date?: LaravelDateRecord | null;
  info?: string | null;
  status?: string | null;
  url?: string | null;
  isError?: boolean;
  /** The first number of each list is the present one. */
  stat?: Partial<Record<'views' | 'contacts' | 'favorites', number[] | null>> | null;
  icon?: string | null;
}

/** The domain of the agency's site, from the settings or else from the user's company. */
const ownDomain = () => {
  const site = mainUserInfoStore.company?.site_url || CurrentEnvironment.baseWebUrl;
  return settings.siteDomain ?? site.replace(/^\w+:\/\//, '').replace(/\/.*/, '');
};

/** An advert of a bid's object on one of the boards. */
export class BidAdLink {
  readonly id: number;
  readonly channel: string | undefined;
  readonly date: LaravelDate | undefined;
  readonly info: unknown;
  readonly status: unknown;
  readonly url: string;
  readonly isError: boolean;
  readonly stat: unknown;
  readonly icon: string | null | undefined;

  constructor(record: AdLinkRecord) {
    this.id = record.id;
    this.channel = record.channel;
    this.date = record.date ? new LaravelDate(record.date) : undefined;
    this.info = record.info;
    this.status = record.status;
    this.url = record.url ?? '';
    this.isError = Boolean(record.isError);
    this.stat = record.stat;
    this.icon = record.icon;
  }

  /** Whether the advert is on the agency's own site. */
  get isZemlarSite() {
    return this.url.includes(ownDomain());
  }
}

export class BidAdLinksPluginModel extends NetworkService {
  async fetchBidAddLinks({ cardId }: { cardId: number }): Promise<{ data: AdLinkRecord[] }> {
    const url = `${api_endpoint}/plugin/bid-links/${cardId}`;
    const { data } = await this.fetch<{ data?: AdLinkRecord[] | null }>({ url });
    return { data: readEach('An advert', data, asRecord) };
  }
}
