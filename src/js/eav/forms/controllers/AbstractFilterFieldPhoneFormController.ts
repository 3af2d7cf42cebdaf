import type { FieldEntity } from '../entity';
import type { IPhoneValue, PhoneValue } from '../values/PhoneValue';
import { phoneRows } from './AbstractFieldPhoneFormController';
import { RowsFormController } from './RowsFormController';
import type { SelectionFormProps } from './SelectionFormController';

/** The phone of a list's filter. Its saved view state is what it is built from next time. */
export class AbstractFilterFieldPhoneFormController extends RowsFormController<IPhoneValue, PhoneValue> {
  constructor(props: SelectionFormProps<IPhoneValue>) {
    super(props, phoneRows);
    this.ChipComponent = 'ChipFilterFieldPhoneComponent';
  }

  override get selectedSize(): number {
    return this.store.selectedItems[0]?.value ? 1 : 0;
  }

  override get selected(): boolean {
    return this.selectedSize > 0;
  }

  override getFilterValues() {
    const values = this.store.selectedItems.flatMap((row) => row.filterValue ?? []);
    return values.length > 0 ? values : null;
  }

  override getFilterViewState() {
    return this.selected ? this.store.selectedItems.flatMap((row) => row.filterViewState ?? []) : null;
  }

  override checkDidChange(): boolean {
    const [row] = this.store.selectedItems;
    const [before] = this.initData.selectedItems;
    return row?.value !== before?.value || row?.code.id !== before?.code?.id;
  }

  override getClone(): AbstractFilterFieldPhoneFormController {
    const clone = new AbstractFilterFieldPhoneFormController(this.getCloneProps());
    clone.setInverted(this.invert);
    return clone;
  }

  /** A filter puts nothing into a record. */
  override getEntityForCreate(): FieldEntity[] {
    return [];
  }
}
