import type { EavModel } from '@/eav/model';
import type { FieldEntity } from '../entity';
import type { ReadField } from './AbstractFilterFormController';
import {
  SelectionFormController,
  type SelectionFormProps,
  type SelectionKind,
} from './SelectionFormController';

export interface RowsKind<Rec, Row> extends SelectionKind<Rec, Row> {
  /** The record of an empty row. */
  empty: Rec;
  isEmpty(record: Rec): boolean;
  /** Whether a row is as the snapshot has it at the same place; the snapshot may be shorter. */
  isSame(row: Row, before: Rec | undefined): boolean;
}

/** A field of typed rows: at least one, the first being the main value. */
export abstract class RowsFormController<
  Rec,
  Row extends { selected: boolean },
> extends SelectionFormController<Rec, Row> {
  protected override readonly kind: RowsKind<Rec, Row>;

  constructor(props: SelectionFormProps<Rec>, kind: RowsKind<Rec, Row>) {
    const { selectedItems } = props.storeProps;
    const rows = selectedItems?.length ? selectedItems : [kind.empty];
    super({ ...props, storeProps: { ...props.storeProps, selectedItems: rows } }, kind);
    this.kind = kind;
  }

  override get selected(): boolean {
    return this.store.selectedItems.some((row) => row.selected);
  }

  override addItem() {
    if (this.editable) this.store.pushItem(this.kind.toItem(this.kind.empty));
  }

  /** Takes the row at this position away. */
  override deleteItem(index: number) {
    const row = this.store.selectedItems[index];
    if (this.editable && row) this.store.deleteItem(row);
  }

  /** Takes all rows away but an empty one to type into. */
  override clear() {
    this.store.setSelectedItems([this.kind.toItem(this.kind.empty)]);
  }

  override takeOthersChanges(record: EavModel | undefined, read: ReadField) {
    super.takeOthersChanges(record, read);
    if (this.store.selectedItems.length === 0) this.clear();
  }

  override checkDidChange(): boolean {
    const rows = this.store.selectedItems;
    const before = this.initData.selectedItems;
    return rows.length < before.length || rows.some((row, index) => !this.kind.isSame(row, before[index]));
  }

  /** What an empty field sends: nothing, unless an update empties one that was filled. */
  protected getEmptiedEntity(isUpdate: boolean): FieldEntity | undefined {
    const wasFilled = this.initData.selectedItems.some((record) => !this.kind.isEmpty(record));
    return isUpdate && wasFilled ? { type: this.fieldOptions.external_id, value: null } : undefined;
  }
}
