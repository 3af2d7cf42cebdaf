import type { AbstractModelPageTab } from '@/eav/cards/menu';
import type { RelationGroup } from '@/eav/model';
import type { RelatedRecord } from './relations/AbstractEavRelationBlockItemModel';
import type { AbstractEavRelationBlockModel } from './relations/AbstractEavRelationBlockModel';

export interface CardRecord {
  alias: string;
  id: number;
}

/** The applications' settings for the sections of cards, in their `sections.ts`. */
declare module '@/eav/applications' {
  interface ApplicationConfig {
    /** Lists the records of this application that belong to the record of a card. */
    cardSection?: (record: CardRecord) => AbstractModelPageTab;
    /** The section of related records on a card of this application. */
    relationsSection?: (record: CardRecord) => AbstractEavRelationBlockModel;
    /** A record of this application among the related ones of another. */
    relatedModel?: (group: RelationGroup) => RelatedRecord;
  }
}
