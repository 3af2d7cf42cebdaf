import { EavListCellModel, OBJECT_FIELD } from '@/eav/lists';
import { EAVFieldsWithValues, type EAVInitApplicationData } from '@/eav/model';
import { getPhoneFromRelationItem } from '@/eav/relations';
import { type BidObjectRealty, type BidRecord, convertBidCacheModelToRelationValue } from './BidModel';
import { clientNames, NAMELESS } from './badgeFields';

/** A bid is titled by the name and the phone of its client. */
export class BidListCellModel extends EavListCellModel {
  readonly object_realty: BidObjectRealty | undefined;

  constructor(record: BidRecord, initData?: EAVInitApplicationData | null) {
    super(record, initData);
    const client = this.getField('client')?.getMainValue<'relation'>();
    const name = clientNames(client).join(' ');
    this.visibleTitle = name.trim() ? name : NAMELESS;
    this.visibleSubtitle = getPhoneFromRelationItem(client) ?? 'Без телефона';
    this.object_realty = record.object_realty ?? undefined;
    if (this.object_realty) this.mapFields.set(OBJECT_FIELD, objectField(this.object_realty));
    this.showStatusOf(initData);
  }
}

/** The record contains the object apart from its fields, but it is shown as one of them. */
const objectField = (object: BidObjectRealty) =>
  new EAVFieldsWithValues({
    external_id: OBJECT_FIELD,
    field_id: 0,
    type: 'relation',
    label: 'Объект',
    values: [convertBidCacheModelToRelationValue(object)],
  });
