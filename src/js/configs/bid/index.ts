export { BidCardPageModel } from './BidCardPageModel';
export { BidEavHeaderModel } from './BidEavHeaderModel';
export { BidListCellModel } from './BidListCellModel';
export {
  BidModel,
  type BidObjectRealty,
  type BidRecord,
  convertBidCacheModelToRelationValue,
} from './BidModel';
export { BidRejectModalizeConfig } from './BidRejectModalizeConfig';
export { BidRejectNl } from './BidRejectNl';
export { getFieldsFromEavRelationshipValue } from './badgeFields';
export { BID_ALIAS, EBidFields, EBidTypeDealValues, TypeBidStatusValues } from './constants';
export { BidCardDetailContext } from './context';
export {
  type BidAddResultInputs,
  type BidRejectInputs,
  type BidSuccessfulCloseInputs,
  toBidAddResultContract,
  toBidRejectModalize,
} from './openers';
export { ACTIONS_MODLIZE_ITEMS, type BidQuickAction, EBidPageListModalActions } from './quickActions';
export { reject, rejectSection, returnFromReject } from './rejection';
export { ContactResult, type ContactResultRecord, getRandomInt } from './results/ContactResult';
export {
  BidContactResultNl,
  type NewContactResult,
  useBidAddContactResult,
  useBidApiService,
} from './results/requests';
