import {
  getChangeItemDataUrl,
  getItemDataUrl,
  NetworkService,
  useAuthorizationNetworkService,
} from '@/services/network';
import { localNotifyService } from '@/services/toasts';
import type { BidModel, BidRecord } from '../BidModel';
import { BID_ALIAS } from '../constants';

interface Reply {
  data: BidRecord;
}

export interface NewContactResult {
  /** The time of the next contact, with its offset. */
  date: string;
  text: string;
}

const resultBody = ({ date, text }: NewContactResult) => ({
  date_next_contact: date,
  result_last_contact: text,
});

const resultRequest = (bidId: number, result: NewContactResult) => ({
  url: getItemDataUrl({ application: BID_ALIAS, id: bidId }),
  method: 'POST',
  body: resultBody(result),
});

export class BidContactResultNl extends NetworkService {
  addResultToBid(sent: { bidId: number; date_next_contact: string; result_last_contact: string }) {
    const result = { date: sent.date_next_contact, text: sent.result_last_contact };
    return this.fetch<Reply>(resultRequest(sent.bidId, result));
  }
}

/** What the card of a bid asks of the platform. */
export function useBidApiService({ model }: { model: Pick<BidModel, 'id'> | undefined }) {
  const { loading, hasError, download } = useAuthorizationNetworkService();
  const post = async (body?: Record<string, unknown>, specificField?: string) => {
    if (!model) {
      void localNotifyService.showError('Внутренняя ошибка приложения');
      throw undefined;
    }
    const url = getChangeItemDataUrl({ application: BID_ALIAS, id: model.id, specificField });
    return download<Reply>({ url, method: 'POST', body });
  };
  return {
    loading,
    hasError,
    removeFromReject: () => post(undefined, 'return-from-reject'),
    moveToReject: (body: Record<string, unknown>) => post(body),
    addContactResult: (result: NewContactResult) => post(resultBody(result)),
  };
}

/** Adds a result to a bid that is known by its id alone. */
export function useBidAddContactResult({ bidId }: { bidId: number }) {
  const { loading, hasError, download } = useAuthorizationNetworkService();
  const addContactResult = (result: NewContactResult) => download<Reply>(resultRequest(bidId, result));
  return { loading, hasError, addContactResult };
}
