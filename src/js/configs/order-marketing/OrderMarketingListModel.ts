import { EavListCellModel } from '@/eav/lists';
import type { EAVInitApplicationData, EavRecord } from '@/eav/model';

/** An order to marketing is titled by its service and the wanted date. */
export class OrderMarketingListModel extends EavListCellModel {
  constructor(record: EavRecord, initData?: EAVInitApplicationData | null) {
    super(record, initData);
    this.visibleTitle = this.main('type_service').text ?? '';
    this.visibleSubtitle = this.dateOf('desired_market_at');
    this.showStatusOf(initData);
  }
}
