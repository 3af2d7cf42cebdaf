export { BidCardPageModel } from './BidCardPageModel';
export {
  BidModel,
  type BidObjectRealty,
  type BidRecord,
  convertBidCacheModelToRelationValue,
} from './BidModel';
export { BidRejectModalizeConfig } from './BidRejectModalizeConfig';
export { BidRejectNl } from './BidRejectNl';
export { BID_ALIAS, EBidFields, EBidTypeDealValues } from './constants';
export {
  type BidAddResultInputs,
  type BidRejectInputs,
  toBidAddResultContract,
  toBidRejectModalize,
} from './openers';
