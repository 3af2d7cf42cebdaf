import { application } from '@/eav/applications';
import { AbstractEavRelationBlockItemModel } from '@/eav/cards/sections/relations';
import { EavModel, formatEavField } from '@/eav/model';

/** A deal among related records: what the object costs, and the agency's fee. */
export class EavRelationBlockDealModel extends AbstractEavRelationBlockItemModel {
  override get subtitle() {
    const fee = this.textOf('feePlan');
    return this.textOf('costObject') + (fee && `(${fee})`);
  }

  private textOf(external_id: string) {
    return formatEavField({ inputData: { field: this.getField(external_id) }, emptyPlaceholder: '' });
  }
}

application('deal', {
  relatedModel: (group) => new EavRelationBlockDealModel(EavModel.relationGroupToIEavModel(group)),
});
