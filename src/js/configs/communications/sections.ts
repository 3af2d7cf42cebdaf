import { application } from '@/eav/applications';
import { AbstractEavRelationBlockItemModel } from '@/eav/cards/sections/relations';
import { EavModel, formatEavField } from '@/eav/model';

/** A call or chat among related records, with the advert that led to it. */
export class EavRelationBlockCommunicationsModel extends AbstractEavRelationBlockItemModel {
  override get subtitle() {
    return formatEavField({ inputData: { field: this.getField('adv_channel') }, emptyPlaceholder: '' });
  }
}

application('communications', {
  relatedModel: (group) => new EavRelationBlockCommunicationsModel(EavModel.relationGroupToIEavModel(group)),
});
