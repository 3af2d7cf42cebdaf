export { type AdLinkRecord, BidAdLink, BidAdLinksPluginModel } from './adLinks';
export {
  EObjectRealtyExportKeys,
  EObjectRealtyRoomIds,
  EObjectRealtyStatuses,
  objectRealtyAlias,
} from './constants';
export { ObjectRealtyModel, type ObjectRealtyRecord, type PriceChange } from './ObjectRealtyModel';
