import { application } from '@/eav/applications';
import { AbstractEavRelationBlockItemModel } from '@/eav/cards/sections/relations';
import { EavModel, fieldText } from '@/eav/model';
import { mainUserInfoStore } from '@/stores/mainUserInfo';
import { MomentFormats } from '@/utils/dates';

/** A contract among related records, with the days on which it begins and ends. */
export class EavRelationBlockContractsModel extends AbstractEavRelationBlockItemModel {
  override get subtitle() {
    const end = this.dayOf('dateEnd');
    return (this.dayOf('dateStart') || 'Нет даты') + (end && ` - ${end}`);
  }

  private dayOf(external_id: string) {
    return fieldText(this, external_id, {
      format: MomentFormats.DATE_DOTS,
      timezone: mainUserInfoStore.timezone,
    });
  }
}

application('contract', {
  relatedModel: (group) => new EavRelationBlockContractsModel(EavModel.relationGroupToIEavModel(group)),
});
