import { EavModel, type EavRecord } from '@/eav/model';

/** One of the records that a card lists as related. */
export interface RelatedRecord extends EavModel {
  /** The record as the platform has sent it, maybe without a status. */
  readonly model: EavRecord;
  /** Empty for none. */
  readonly subtitle: string;
}

export class AbstractEavRelationBlockItemModel extends EavModel implements RelatedRecord {
  readonly model: EavRecord;

  constructor(model: EavRecord) {
    super(model);
    this.model = model;
  }

  override get subtitle() {
    return '';
  }
}
