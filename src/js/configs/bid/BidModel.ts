import { chosenId, type EavRecord, type RelationValue } from '@/eav/model';
import { EavModelForCardDetail } from '@/eav/records';
import { mainUserInfoStore } from '@/stores/mainUserInfo';
import { EBidTypeDealValues } from './constants';
import type { ContactResultRecord } from './results/ContactResult';

/** The summary of a realty object that a bid carries. */
export interface BidObjectRealty {
  id: number;
  title: string;
  short_info_param_text?: string | null;
  full_address_text?: string | null;
  price?: unknown;
}

export interface BidRecord extends EavRecord {
  /** Results of contacts with the client. */
  results_contacts?: ContactResultRecord[];
  object_realty?: BidObjectRealty | null;
  need_id?: number;
  /** The token of the report that the object's owner reads. */
  report_owner?: string | null;
}

const titles: Record<number, string> = {
  [EBidTypeDealValues.Sale]: 'Заявка продавца',
  [EBidTypeDealValues.Rent]: 'Заявка арендодателя',
  [EBidTypeDealValues.Buy]: 'Заявка покупателя',
  [EBidTypeDealValues.Take]: 'Заявка арендатора',
};

/** A client's request to sell, let, buy or rent realty. */
export class BidModel extends EavModelForCardDetail {
  readonly results_contacts: readonly ContactResultRecord[];
  readonly object_realty: BidObjectRealty | undefined;
  readonly need_id: number | undefined;
  readonly report_owner_link: string | null;
  readonly isRejected: boolean;

  constructor(record: BidRecord, environment: { readonly baseWebUrl: string }) {
    super(record);
    this.results_contacts = record.results_contacts ?? [];
    this.object_realty = record.object_realty ?? undefined;
    this.need_id = record.need_id;
    const site = mainUserInfoStore.company?.site_url || environment.baseWebUrl;
    this.report_owner_link = record.report_owner ? `${site}/report-owner/${record.report_owner}` : null;
    this.isRejected = this.status.alias === 'bid_reject';
  }

  override getCardTitle() {
    return titles[chosenId(this.getField('need')) ?? EBidTypeDealValues.Undefined] ?? 'Заявка';
  }
}

/** Converts the summary to a relation field's value. */
export function convertBidCacheModelToRelationValue({
  id,
  title,
  short_info_param_text,
}: BidObjectRealty): RelationValue {
  const name = 'short_info_param_text';
  return {
    value: { title, id, short_info_param_text, app: { alias: 'object-realty' } },
    relationship_badge: {
      fields: [
        {
          config: undefined,
          deleted: null,
          field_id: 1,
          label: name,
          external_id: name,
          extended_field_id: null,
          type: 'string',
          values: [{ value: short_info_param_text }],
        },
      ],
    },
  };
}
