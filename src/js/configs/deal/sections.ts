import { application } from '@/eav/applications';
import { AbstractEavRelationBlockItemModel } from '@/eav/cards/sections/relations';
import { EavModel, fieldText } from '@/eav/model';

/** A deal among related records: what the object costs, and the agency's fee. */
export class EavRelationBlockDealModel extends AbstractEavRelationBlockItemModel {
  override get subtitle() {
    const fee = fieldText(this, 'feePlan');
    return fieldText(this, 'costObject') + (fee && `(${fee})`);
  }
}

application('deal', {
  relatedModel: (group) => new EavRelationBlockDealModel(EavModel.relationGroupToIEavModel(group)),
});
