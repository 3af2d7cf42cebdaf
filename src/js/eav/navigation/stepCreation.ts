import type { ApplicationReference, EavModel, EavRecord, InitData } from '@/eav/model';
import type { ApplicationInfo } from '@/services/navigation';

/** What a screen that creates a record is opened with. */
export interface CreationInputs {
  applicationInfo: ApplicationInfo | ApplicationReference;
  /** The screen asks for it where the opener has none. */
  initData?: InitData;
  /** Gets the new record as the platform has answered with it. A late one is not opened, but its list is read again. */
  onNewModel?: (made: { model: EavRecord; isLate: boolean }) => unknown;
  /** The record to which the new one is to refer. */
  fromEavModel?: EavModel;
  /** The field that does so; the one named like that record's application unless given. */
  customRelationAlias?: string;
}

/** What an opener gives that does not know which way the record is created: a form of one page opens the card itself. */
export interface PageCreationInputs extends CreationInputs {
  cardDetailConfig: { componentName: string };
  /** The screen to which the new record's card leads back. */
  rootComponentId?: string;
}

declare module '@/services/navigation/screenInputs' {
  interface ScreenInputs {
    EavStepCreationPage: CreationInputs;
    BidPageCreation: PageCreationInputs;
    ObjectRealtyCreation: PageCreationInputs;
    NewBuildingPageCreation: PageCreationInputs;
  }
}

/** Applications whose records are created step by step. */
export const stepCreationAliases: ReadonlySet<string> = new Set([
  'bid',
  'task',
  'contact',
  'order-development',
  'object-realty',
  'order-lawyer',
  'order-marketing',
  'egrn',
  'user',
]);
