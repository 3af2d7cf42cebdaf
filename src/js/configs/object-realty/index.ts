export { type AdLinkRecord, BidAdLink, BidAdLinksPluginModel } from './adLinks';
export {
  EAdChannelId,
  ECategoryRealtyValues,
  EObjectRealtyExportKeys,
  EObjectRealtyRoomIds,
  EObjectRealtyStatuses,
  EObjectRealtyTemplate,
  EObjectRealtyTypeDealValues,
  EObjectRealtyViewObjectIds,
  ObjectRealtyStatus,
  objectRealtyAlias,
} from './constants';
export { ObjectRealtyModel, type ObjectRealtyRecord, type PriceChange } from './ObjectRealtyModel';
