import { application } from '@/eav/applications';
import type { RelatedRecord } from '@/eav/cards/sections/relations';
import { EavModel, type EavRecord } from '@/eav/model';
import { ExternalObjectModel } from '../external-object';
import { objectRealtyAlias } from './constants';

/** An object among related records: it is known by its address. */
export class EavRelationBlockObjectModel extends ExternalObjectModel implements RelatedRecord {
  readonly model: EavRecord;

  constructor(model: EavRecord) {
    super(model);
    this.model = model;
  }

  override get subtitle() {
    return this.short_info_param_text ?? '';
  }
}

application(objectRealtyAlias, {
  relatedModel: (group) =>
    new EavRelationBlockObjectModel({
      ...EavModel.relationGroupToIEavModel(group),
      title: group.values[0]?.value.full_address_text ?? '',
    }),
});
