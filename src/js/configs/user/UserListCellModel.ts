import { EavListCellModel } from '@/eav/lists';
import { type EAVInitApplicationData, type EavRecord, fieldText } from '@/eav/model';

/** An employee is titled by name and position. */
export class UserListCellModel extends EavListCellModel {
  constructor(record: EavRecord, initData?: EAVInitApplicationData | null) {
    super(record, initData);
    this.visibleTitle = ['firstName', 'lastName', 'middleName']
      .map((part) => fieldText(this, part))
      .join(' ');
    const positions = this.getField('position')?.getValues<'relation'>() ?? [];
    const titles = positions.map(({ value }) => value.title);
    this.visibleSubtitle = titles.filter(Boolean).join(', ') || undefined;
  }
}
