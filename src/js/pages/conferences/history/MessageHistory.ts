import { action, makeObservable, observable } from 'mobx';
import { PageLoader, type PageRequest, PaginationHelper } from '@/eav/requests';
import { readEach } from '@/services/answers';
import { NetworkService } from '@/services/network';
import { LaravelDate } from '@/utils/dates';
import type { MessageHistoryInputs } from '../openers';
import { type HistoryMessageData, messageUrl } from '../stores';

export interface Version {
  text: string;
  created_at: LaravelDate;
}

/** All texts of a message, the present one first. */
export class MessageHistory {
  versions: readonly Version[] = [];
  readonly pagination = new PaginationHelper({
    pageSize: 'MESSAGE_HISTORY',
    handlerNewItems: (page) => this.fetchHistory(page),
  });
  readonly loader = new PageLoader(this.pagination);
  private network = new NetworkService();

  constructor(private inputs: MessageHistoryInputs) {
    makeObservable<this, 'take'>(this, {
      versions: observable.ref,
      take: action,
    });
  }

  private async fetchHistory({ offset, limit, isCurrent }: PageRequest) {
    const { data } = await this.network.fetch<{ data: HistoryMessageData[] | null }>({
      url: `${messageUrl(this.inputs.messageId)}/history`,
      params: { offset, limit },
    });
    if (isCurrent()) this.take(offset, data);
    return { newItemCount: data?.length ?? 0, data };
  }

  private take(offset: number, records: HistoryMessageData[] | null) {
    const { message, created_at } = this.inputs.lastMessage;
    this.versions = [
      ...(offset === 0 ? [{ text: message.text, created_at }] : this.versions),
      ...readEach('A version of a message', records, (record) => ({
        text: record.text ?? '',
        created_at: new LaravelDate(record.created_at),
      })),
    ];
  }
}
