export { useFilterGeoDetail, useGeoDetail, useUndergrounds } from './geocoding';
export {
  type AddressPickerInputs,
  type MapValueInputs,
  toAddressPickModalize,
  toDefaultMapValueViewPage,
} from './openers';
export type { FoundStation } from './requests';
export { useYandexGeoSuggest, YandexGeoSuggestNetworkLayer } from './suggest';
export { UserLocationService } from './UserLocationService';
export { type AddressPickerItem, renderAdressModalizeItem, titleOfAddress } from './YandexModalizeCell';
