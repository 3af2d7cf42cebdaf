import type { Entity } from '@/eav/requests';
import { getChangeItemDataUrl, getItemDataUrl, NetworkService } from '@/services/network';
import type { BidRecord } from './BidModel';
import { BID_ALIAS } from './constants';

interface Reply {
  data: BidRecord;
}

/** Sends a bid into rejection and takes it back. */
export class BidRejectNl extends NetworkService {
  private readonly address: { application: string; id: string };

  constructor({ modelId }: { modelId: number }) {
    super();
    this.address = { application: BID_ALIAS, id: String(modelId) };
  }

  moveToReject({ entity }: { entity: Entity }): Promise<Reply> {
    return this.fetch<Reply>({ url: getItemDataUrl(this.address), method: 'POST', body: entity });
  }

  removeFromReject(): Promise<Reply> {
    return this.fetch<Reply>({
      url: getChangeItemDataUrl({ ...this.address, specificField: 'return-from-reject' }),
      method: 'POST',
    });
  }
}
