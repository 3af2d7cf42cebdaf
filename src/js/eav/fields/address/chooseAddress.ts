/*
 * Opens one of two address pickers, depending on the controller's `searchType`: the address picker
 * that starts from the current address, or a sheet with suggestions. Both ways end in the same
 * local `setAddress`, which stores the address in the controller.
 */
import {
  type AddressPickerItem,
  renderAdressModalizeItem,
  titleOfAddress,
  toAddressPickModalize,
  YandexGeoSuggestNetworkLayer,
} from '@/eav/addresses';
import {
  type AbstractFieldAddressFormController,
  EFieldAddressSearchType,
  type IResultLocationByGeocode,
} from '@/eav/forms';
import { AbstractItemsPickerModalizeModel, toBottomSheetItemsPickerModalize } from '@/eav/sheets';
import type { AddressSuggestion } from '@/platform/suggestions';

interface Props {
  controller: AbstractFieldAddressFormController;
  /** Called only for an address that was chosen on the map. */
  onMapApply: (address: IResultLocationByGeocode) => void;
}

/** Lets the user choose a field's address in the way that the field names. */
export function chooseAddress({ controller, onMapApply }: Props) {
  const { store, searchType, appearance } = controller;
  // Shared by both pickers, so that either one also removes the field's error once an address is
  // set.
  const setAddress = (address: IResultLocationByGeocode) => {
    controller.setAddress(address);
    controller.clearError();
  };
  if (searchType === EFieldAddressSearchType.map) {
    return toAddressPickModalize({
      address: store.selectedItems[0],
      onApply: (address) => {
        setAddress(address);
        onMapApply(address);
      },
    });
  }
  // Every search type other than `map` ends here. The sheet starts with no sections and no
  // selection, so the field's present address is not passed to it.
  return toBottomSheetItemsPickerModalize({
    model: new AbstractItemsPickerModalizeModel<AddressPickerItem, AddressSuggestion[]>({
      appearance: { placeholder: appearance.placeholder },
      formOptions: { multiple: false, required: true, needToCheckBeforeEditRequiredBeforeUpdate: false },
      storeProps: { sections: [], selectedItems: [], getKey: titleOfAddress, getTitle: titleOfAddress },
      renderItem: renderAdressModalizeItem,
      renderSelectedItem: () => null,
      itemsHelper: new YandexGeoSuggestNetworkLayer(),
      // The suggestions come as one flat list, so they are wrapped in a single section with a
      // fixed key.
      parseJSON: (data) => [{ key: '0', data }],
    }),
    onNewSelectedItems: ([item]) => {
      // The selection may be empty, and an item may lack `geo_id`. In both cases the field keeps
      // the address it had.
      if (item && 'geo_id' in item) setAddress(item);
    },
  });
}
