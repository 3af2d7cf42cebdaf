export { HybridListPage } from './HybridListPage';
export { MapListFilterStore } from './MapListFilterStore';
export { joinOffers, type Offer, type OfferGroup, type OfferMarker, offerMarker } from './offers';
export { YandexMap, type YandexMapHandle } from './YandexMap';
