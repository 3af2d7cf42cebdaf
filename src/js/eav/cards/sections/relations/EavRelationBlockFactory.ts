import { ofApplication } from '@/eav/applications';
import { EavModel, type RelationGroup } from '@/eav/model';
import { AbstractEavRelationBlockItemModel, type RelatedRecord } from './AbstractEavRelationBlockItemModel';

export class EavRelationBlockFactory {
  /** What the record's application has registered for it, or a plain one. */
  static getEavModelRelationsBlock(group: RelationGroup): RelatedRecord {
    const make = ofApplication(group.application.alias, 'relatedModel');
    return make?.(group) ?? EavRelationBlockFactory.makeAbstractEavRelationModel(group);
  }

  static makeAbstractEavRelationModel(group: RelationGroup): RelatedRecord {
    return new AbstractEavRelationBlockItemModel(EavModel.relationGroupToIEavModel(group));
  }
}
