import type { ApplicationReference, EavModel, EavRecord, InitData } from '@/eav/model';
import type { ApplicationInfo } from '@/services/navigation';

/** What a screen that creates a record is opened with. */
export interface CreationInputs {
  applicationInfo: ApplicationInfo | ApplicationReference;
  /** If it is missing, the screen loads it. */
  initData?: InitData;
  /** Gets the new record from the platform's answer. A late one is not opened, but its list is updated. */
  onNewModel?: (made: { model: EavRecord; isLate: boolean }) => unknown;
  /** The record to which the new one is to refer. */
  fromEavModel?: EavModel;
  /** The field that refers to it. By default the one with the name of that record's application. */
  customRelationAlias?: string;
}

/** For an opener that does not know how the record is created: a form on one page opens the card itself. */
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
