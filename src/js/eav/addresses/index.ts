export {
  GeoCachedServiceStore,
  geoCachedServiceStore,
  useGeoCachedServiceStore,
} from './GeoCachedServiceStore';
export { useFilterGeoDetail, useGeoDetail, useUndergrounds } from './geocoding';
export {
  type AddressPickerInputs,
  type MapValueInputs,
  toAddressPickModalize,
  toDefaultMapValueViewPage,
} from './openers';
export type { CachedPlace, FilterLocation, FoundStation } from './requests';
export { type SuggestOptions, useYandexGeoSuggest, YandexGeoSuggestNetworkLayer } from './suggest';
export { UserLocationService } from './UserLocationService';
export {
  type AddressPickerItem,
  renderAdressModalizeItem,
  titleOfAddress,
  YandexModalizeCell,
} from './YandexModalizeCell';
