export { HybridListPage } from './HybridListPage';
export { MapListFilterStore } from './MapListFilterStore';
export { joinOffers, type Offer, offerMarker } from './offers';
export { YandexMap, type YandexMapHandle } from './YandexMap';
