import { observer } from 'mobx-react-lite';
import type { AbstractFieldAddressFormController, FieldViewProps } from '@/eav/forms';
import { FloatingValueCell } from '../frame';
import { chooseAddress } from './chooseAddress';

/** An address under a floating label, without its metro stations. */
export const FormAddressComponent = observer(function FormAddressComponent({
  controller,
  onUpdate,
}: FieldViewProps<AbstractFieldAddressFormController>) {
  const { external_id } = controller.fieldOptions;
  const choose = () =>
    chooseAddress({ controller, onMapApply: (address) => onUpdate?.({ external_id, values: [address] }) });
  return (
    <FloatingValueCell
      controller={controller}
      text={controller.store.text}
      iconName="RightCircle"
      onPress={choose}
    />
  );
});
