import { action, makeObservable, observable, runInAction } from 'mobx';
import { BID_ALIAS } from '@/configs/bid';
import type { SavedFilter } from '@/eav/filters/store';
import { range, terms } from '@/eav/model';
import { SpecialItems } from '@/eav/relations';
import { EavSearchListNetworkLayer, type SearchOptions } from '@/eav/requests';
import { tellFailure } from '@/services/network';
import { DefaultDesktopWidget } from '../../widget';

const { open, myself } = SpecialItems;
const atMostOne = { from: 0, to: 1 };

/** Open bids that others have created for the user, with at most one result of a contact. */
export const newClientsPrefilter = {
  value: [
    terms('status_id', [open.id], false),
    terms('agent', [myself.id], false),
    terms('author_id', [myself.id], true),
    range('contact_res_sum', atMostOne, false),
  ],
  view_state: {
    status_id: { value: [open], invert: false },
    agent: { value: [myself], invert: false },
    author_id: { value: [myself], invert: true },
    contact_res_sum: { value: [atMostOne], invert: false },
  },
  sort_value: { active: 'date_next_contact', direction: 'asc' },
} satisfies SavedFilter;

const networkListConfig: SearchOptions = {
  app: BID_ALIAS,
  type_search: 'meta',
  preFilters: newClientsPrefilter.value,
};

export class NewClientsBannerWidgetModel extends DefaultDesktopWidget {
  readonly network = new EavSearchListNetworkLayer(networkListConfig);
  /** Stays true after a failure, so that no outdated number is shown. */
  loading = false;
  data = { total: 0, filtered: 0 };

  constructor() {
    super();
    makeObservable(this, {
      loading: observable,
      data: observable.ref,
      setLoading: action,
      loadData: action.bound,
    });
  }

  get bannerVisible() {
    return this.data.filtered > 0 && !this.loading;
  }

  setLoading(loading: boolean) {
    this.loading = loading;
  }

  async loadData(quietly?: boolean) {
    if (!quietly) this.setLoading(true);
    try {
      const { meta } = await this.network.search();
      runInAction(() => {
        this.data = { total: meta?.total ?? 0, filtered: meta?.filtered ?? 0 };
        this.setLoading(false);
      });
    } catch (failure) {
      tellFailure(failure);
    }
  }
}
