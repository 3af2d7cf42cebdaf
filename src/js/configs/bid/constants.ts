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

/** Ids of the statuses of a bid, in the order in which it goes through them. */
export const TypeBidStatusValues = {
  firstContact: 600,
  objectSelectionCreated: 602,
  thereWereShows: 603,
  attached: 604,
  dealCompleted: 605,
  reject: 606,
} as const;
