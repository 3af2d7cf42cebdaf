import { EavListCellModel } from '@/eav/lists';
import type { EAVInitApplicationData, EavRecord } from '@/eav/model';

/** The cell of an order to the developers, with its project. Also used for applications without a cell. */
export class OrderDevelopmentListModel extends EavListCellModel {
  constructor(record: EavRecord, initData?: EAVInitApplicationData | null) {
    super(record, initData);
    this.visibleTitle = String(this.main('name').value ?? '');
    this.visibleSubtitle = (this.main('type_project').value as { title?: string } | undefined)?.title ?? '';
    this.showStatusOf(initData);
  }
}
