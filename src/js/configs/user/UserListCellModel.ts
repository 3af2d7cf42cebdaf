import { EavListCellModel } from '@/eav/lists';
import { type EAVInitApplicationData, type EavRecord, formatEavField } from '@/eav/model';

/** An employee goes by name and position. */
export class UserListCellModel extends EavListCellModel {
  constructor(record: EavRecord, initData?: EAVInitApplicationData | null) {
    super(record, initData);
    this.visibleTitle = ['firstName', 'lastName', 'middleName']
      .map((part) => formatEavField({ inputData: { field: this.getField(part) }, emptyPlaceholder: '' }))
      .join(' ');
    const positions = this.getField('position')?.getValues<'relation'>() ?? [];
    this.visibleSubtitle = positions.map(({ value }) => value.title).join(', ') || undefined;
  }
}
