export { BidCardPageModel } from './BidCardPageModel';
export { BidEavHeaderModel } from './BidEavHeaderModel';
export { BidListCellModel } from './BidListCellModel';
export { BidModel, type BidRecord } from './BidModel';
export { BidRejectModalizeConfig } from './BidRejectModalizeConfig';
export { BID_ALIAS, EBidFields, EBidTypeDealValues, TypeBidStatusValues } from './constants';
export { BidCardDetailContext } from './context';
export {
  type BidAddResultInputs,
  type BidRejectInputs,
  type BidSuccessfulCloseInputs,
  toBidAddResultContract,
} from './openers';
export { reject, rejectSection, returnFromReject } from './rejection';
export { ContactResult } from './results/ContactResult';
export {
  addContactResult,
  type NewContactResult,
  setNextContact,
  useBidApiService,
} from './results/requests';
