import { EavListCellModel } from '@/eav/lists';
import { type EAVInitApplicationData, type EavRecord, fieldText } from '@/eav/model';

/** A contact is titled by name and main phone. */
export class ContactListModel extends EavListCellModel {
  constructor(record: EavRecord, initData?: EAVInitApplicationData | null) {
    super(record, initData);
    this.visibleTitle = `${fieldText(this, 'first_name')} ${fieldText(this, 'last_name')}`;
    this.visibleSubtitle = fieldText(this, 'main_phone');
  }
}
