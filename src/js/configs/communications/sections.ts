import { application } from '@/eav/applications';
import { AbstractEavRelationBlockItemModel } from '@/eav/cards/sections/relations';
import { EavModel, fieldText } from '@/eav/model';

/** A call or chat among related records, with the advert that led to it. */
export class EavRelationBlockCommunicationsModel extends AbstractEavRelationBlockItemModel {
  override get subtitle() {
    return fieldText(this, 'adv_channel');
  }
}

application('communications', {
  relatedModel: (group) => new EavRelationBlockCommunicationsModel(EavModel.relationGroupToIEavModel(group)),
});
