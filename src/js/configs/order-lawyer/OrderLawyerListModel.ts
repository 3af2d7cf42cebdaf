import { EavListCellModel } from '@/eav/lists';
import type { EAVInitApplicationData, EavRecord } from '@/eav/model';

/** An order to the lawyers is titled by its service and its date. */
export class OrderLawyerListModel extends EavListCellModel {
  constructor(record: EavRecord, initData?: EAVInitApplicationData | null) {
    super(record, initData);
    this.visibleTitle = this.main('serviceType').text ?? '';
    this.visibleSubtitle = this.dateOf('executionDate');
    this.showStatusOf(initData);
  }
}
