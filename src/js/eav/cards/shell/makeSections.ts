import type { AbstractModelPageTab } from '@/eav/cards/menu';
import type { RelatedRecords } from './types';

interface CardSections {
  relationModel: RelatedRecords | undefined;
  /** For everybody who sees the card. */
  common: AbstractModelPageTab[];
  /** Only for those who may edit it. */
  forEditors: AbstractModelPageTab[];
}

export const makeSections = (_alias: string, _id: number): CardSections => ({
  relationModel: undefined,
  common: [],
  forEditors: [],
});
