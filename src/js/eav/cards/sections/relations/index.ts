export { AbstractEavRelationBlockItemModel, type RelatedRecord } from './AbstractEavRelationBlockItemModel';
export { AbstractEavRelationBlockModel, type RelationSection } from './AbstractEavRelationBlockModel';
export { EavRelationBlockFactory } from './EavRelationBlockFactory';
