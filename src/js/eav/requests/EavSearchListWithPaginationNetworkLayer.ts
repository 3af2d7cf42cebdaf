import { action, makeObservable, observable } from 'mobx';
import { EavModel, type EavRecord } from '@/eav/model';
import { readEach } from '@/services/answers';
import { countRecordChanges } from '@/services/network';
import { type PageRequest, PaginationHelper } from './PaginationHelper';
import type { SearchReply } from './search';

interface Options<T> {
  searchListNetworkLayer: { search(page: PageRequest): Promise<SearchReply> };
  /** By default creates an `EavModel` from the record. */
  parserModel?: (record: EavRecord) => T;
}

type Found = Pick<EavModel, 'id'> & Partial<Pick<EavModel, 'application'>>;

const keyOf = ({ application, id }: Found) => `${application?.alias}/${id}`;

/** The records that a search has found, page by page. */
export class EavSearchListWithPaginationNetworkLayer<T extends Found = EavModel> extends PaginationHelper<
  T[]
> {
  data: T[] = [];

  constructor({
    searchListNetworkLayer,
    parserModel = (record) => new EavModel(record) as Found as T,
  }: Options<T>) {
    super({
      pageSize: 'SEARCH_ITEMS',
      isLoadingOnInit: false,
      handlerNewItems: async (page) => {
        const changes = countRecordChanges();
        const reply = await searchListNetworkLayer.search(page);
        // Else a task that was ticked off while its list was on the way would stand there unticked.
        if (page.offset === 0 && page.isCurrent() && changes !== countRecordChanges())
          return this.handleNewItems(page);
        const models = readEach('A found record', reply.data, parserModel);
        if (page.isCurrent()) this.addData(models, page.offset === 0 ? [] : this.data);
        // Records that were left out are counted, too, since the next page begins after them.
        return { newItemCount: reply.data?.length ?? 0, data: models };
      },
    });
    makeObservable(this, {
      data: observable.ref,
      setData: action.bound,
      clearData: action.bound,
      addData: action.bound,
    });
  }

  setData(models: T[]) {
    this.data = models;
  }

  clearData() {
    this.data = [];
    this.reset();
  }

  addData(models: T[], before = this.data) {
    // New records may have moved older ones to this page, though they are already in the list.
    const known = new Set<string>();
    this.data = [...before, ...models].filter((model) => known.size < known.add(keyOf(model)).size);
  }
}
