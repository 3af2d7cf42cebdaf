import { observer } from 'mobx-react-lite';
import { FilterChips } from '@/eav/cells';
import { type AbstractFilterFieldPhoneFormController, type FieldViewProps, PhoneValue } from '@/eav/forms';
import { toPhoneInputModalize } from '@/eav/sheets';
import { phoneText } from '@/utils/phone';

/** The chip of a phone filter above a list. */
export const ChipFilterFieldPhoneComponent = observer(function ChipFilterFieldPhoneComponent({
  controller,
  onUpdate,
}: FieldViewProps<AbstractFilterFieldPhoneFormController>) {
  const { store, appearance, originalConfig } = controller;
  const [phone] = store.selectedItems;
  const choose = () =>
    toPhoneInputModalize({
      required: false,
      placeholder: appearance.placeholder,
      title: { ...appearance.header?.title, text: controller.title ?? '' },
      initValue: phone ?? PhoneValue.defaultPhoneItem,
      fromCountryCodes: originalConfig?.settings?.possible_code_phones ?? [],
      onApply: (applied) => {
        store.setSelectedItems([applied]);
        onUpdate?.({ external_id: controller.fieldOptions.external_id, values: [applied] });
      },
    });
  const isSet = phone !== undefined && !phone.isEmpty;
  return (
    <FilterChips
      selected={isSet}
      title={isSet ? phoneText(phone) : appearance.placeholder}
      onPress={choose}
    />
  );
});
