import { DebouncedInputModel } from '@/components/debouncedInput';
import {
  type FieldEntity,
  SelectionFormController,
  type SelectionFormProps,
  type SelectionKind,
} from '@/eav/forms';
import { DebounceConstants } from '@/utils/debounce';
import type { FoundAddress } from './requests';

const addressOf = ({ address }: FoundAddress) => address;

const foundAddresses: SelectionKind<FoundAddress, FoundAddress> = {
  toItem: (found) => found,
  toRecord: (found) => found,
  getKey: addressOf,
  getTitle: addressOf,
  getFilterValue: addressOf,
};

/** A text for a search in the register, and the address chosen from the results. */
export class AbstractFieldCustomAddressFormController extends SelectionFormController<
  FoundAddress,
  FoundAddress
> {
  readonly inputModel = new DebouncedInputModel({
    delay: DebounceConstants.textInputWithFetch,
    placeholder: this.appearance.placeholder,
  });

  constructor(props: SelectionFormProps<FoundAddress>) {
    super(props, foundAddresses);
  }

  /** Empties the text, the results and the choice at once. */
  resetSearch() {
    this.inputModel.clear();
    this.inputModel.setDebouncedValue('');
    this.showFound([]);
  }

  /** Replaces the results and clears the selection. */
  showFound(found: readonly FoundAddress[]) {
    this.store.clear();
    this.store.setSections(found.map((one) => ({ key: '0', title: one.address, data: [one] })));
  }

  override getEntityForCreate(): FieldEntity {
    return { type: this.fieldOptions.external_id, value: this.store.selectedItems[0]?.address ?? null };
  }

  override checkDidChange(): boolean {
    return this.store.selectedItems[0]?.address !== this.initData.selectedItems[0]?.address;
  }

  override getClone(): AbstractFieldCustomAddressFormController {
    return new AbstractFieldCustomAddressFormController(this.getCloneProps());
  }
}
