export { type AdLinkRecord, BidAdLinksPluginModel } from './adLinks';
export { EAdChannelId, EObjectRealtyStatuses, ObjectRealtyStatus, objectRealtyAlias } from './constants';
export { ObjectRealtyModel, type PriceChange } from './ObjectRealtyModel';
