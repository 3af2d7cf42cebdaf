export {
  GeoCachedServiceStore,
  geoCachedServiceStore,
  useGeoCachedServiceStore,
} from './GeoCachedServiceStore';
export {
  type CachedPlace,
  type FilterLocation,
  type FoundStation,
  useFilterGeoDetail,
  useGeoDetail,
  useUndergrounds,
} from './geocoding';
export {
  type AddressPickerInputs,
  type MapValueInputs,
  toAddressPickModalize,
  toDefaultMapValueViewPage,
} from './openers';
export { type SuggestOptions, useYandexGeoSuggest, YandexGeoSuggestNetworkLayer } from './suggest';
export { tellFailure } from './tellFailure';
export { UserLocationService } from './UserLocationService';
export {
  type AddressPickerItem,
  renderAdressModalizeItem,
  titleOfAddress,
  YandexModalizeCell,
} from './YandexModalizeCell';
