import { action, makeObservable, observable } from 'mobx';
import { readEach } from '@/eav/model';
import { type PageRequest, PaginationHelper } from '@/eav/requests';
import { NetworkService, tellFailure } from '@/services/network';
import { LaravelDate } from '@/utils/dates';
import type { MessageHistoryInputs } from '../openers';
import { type HistoryMessageData, messageUrl } from '../stores';

export interface Version {
  text: string;
  created_at: LaravelDate;
}

/** A failure has been told of, and a page that is not due needs no word. */
const ignored = () => {};

/** The texts that a message has had, its present one first. */
export class MessageHistory {
  versions: readonly Version[] = [];
  hasError = false;
  readonly pagination = new PaginationHelper({
    pageSize: 'MESSAGE_HISTORY',
    handlerNewItems: (page) => this.fetchHistory(page),
  });
  private network = new NetworkService();

  constructor(private inputs: MessageHistoryInputs) {
    makeObservable<this, 'take' | 'setHasError'>(this, {
      versions: observable.ref,
      hasError: observable,
      take: action,
      setHasError: action,
    });
  }

  readonly refresh = () => this.pagination.refresh().then(ignored, ignored);

  /** After a failure it asks for the same page again. */
  readonly nextPage = () => this.pagination.nextPage().then(ignored, ignored);

  /** The list asks whenever its end is near: a page that fails would be asked for without end. */
  readonly onEndReached = async () => {
    if (!this.hasError) await this.nextPage();
  };

  private async fetchHistory({ offset, limit, isCurrent }: PageRequest) {
    this.setHasError(false);
    try {
      const { data } = await this.network.fetch<{ data: HistoryMessageData[] | null }>({
        url: `${messageUrl(this.inputs.messageId)}/history`,
        params: { offset, limit },
      });
      if (isCurrent()) this.take(offset, data);
      return { newItemCount: data?.length ?? 0, data };
    } catch (failure) {
      if (isCurrent()) this.setHasError(true);
      tellFailure(failure);
      throw failure;
    }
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

  private setHasError(hasError: boolean) {
    this.hasError = hasError;
  }
}
