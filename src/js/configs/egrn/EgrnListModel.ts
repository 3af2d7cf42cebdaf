import { EavListCellModel } from '@/eav/lists';
import type { EAVInitApplicationData, EavRecord } from '@/eav/model';
import { MomentFormats } from '@/utils/dates';

/** A register extract is titled by its kind and its progress. */
export class EgrnListModel extends EavListCellModel {
  constructor(record: EavRecord, initData?: EAVInitApplicationData | null) {
    super(record, initData);
    this.visibleTitle = this.main('type').text ?? '';
    this.visibleSubtitle = this.progress;
    this.showStatusOf(initData);
  }

  private get progress(): string | undefined {
    switch (this.status.alias) {
      case 'egrn_success': {
        const hours = this.main('executionTime').value;
        return Number(hours) ? `Сделали за ${hours}ч` : undefined;
      }
      case 'egrn_sent': {
        const start = this.dateOf('executionDate', MomentFormats.BEAUTIFUL_DATETIME_START_AT);
        return start && `Начали ${start}`;
      }
      case 'egrn_fail':
      case 'egrn_new':
        return this.main('failReason').text ?? '';
      default:
        return undefined;
    }
  }
}
