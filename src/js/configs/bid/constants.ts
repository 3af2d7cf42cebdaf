export const BID_ALIAS = 'bid';

/** What the client wants; the ids of the options of the field "need". */
export enum EBidTypeDealValues {
  Undefined = 0,
  Sale = 1,
  Rent = 2,
  Buy = 3,
  Take = 4,
}

export const EBidFields = {
  agent: 'agent',
  client: 'client',
  date_next_contact: 'date_next_contact',
  result_last_contact: 'result_last_contact',
} as const;
