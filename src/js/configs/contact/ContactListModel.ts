import { EavListCellModel } from '@/eav/lists';
import { type EAVInitApplicationData, type EavRecord, formatEavField } from '@/eav/model';

/** A contact goes by name and main phone. */
export class ContactListModel extends EavListCellModel {
  constructor(record: EavRecord, initData?: EAVInitApplicationData | null) {
    super(record, initData);
    const text = (external_id: string) =>
      formatEavField({ inputData: { field: this.getField(external_id) }, emptyPlaceholder: '' });
    this.visibleTitle = `${text('first_name')} ${text('last_name')}`;
    this.visibleSubtitle = text('main_phone');
  }
}
