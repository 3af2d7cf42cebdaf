import { EavListCellModel } from '@/eav/lists';
import type { EAVInitApplicationData, EavRecord } from '@/eav/model';

/** A record that has a name and, with the developers, a project: also that of any application without a cell of its own. */
export class OrderDevelopmentListModel extends EavListCellModel {
  constructor(record: EavRecord, initData?: EAVInitApplicationData | null) {
    super(record, initData);
    this.visibleTitle = String(this.main('name').value ?? '');
    this.visibleSubtitle = (this.main('type_project').value as { title?: string } | undefined)?.title ?? '';
    this.showStatusOf(initData);
  }
}
