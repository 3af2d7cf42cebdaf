import type { AbstractFilterFormController } from '@/eav/forms';
import type { EAVInitApplicationData, EavModel, EavRecord } from '@/eav/model';
import type { EavModelEditNetworkLayer } from '@/eav/requests';

/** What the page with a record's groups of fields is opened with. */
export interface EditPageInputs {
  cardModel: EavModel;
  initData: EAVInitApplicationData;
  /** Gets the record after each save. */
  onNewCard: (record: EavRecord) => void;
  /** How the page opens; by default it is pushed. */
  navigationProps?: { openType: 'push' | 'showModal' };
}

/** One group of fields. The controllers are those of the page beneath. */
export interface EditedGroup {
  forms: readonly AbstractFilterFormController[];
  /** Fields that are not shown, but saved or reset with the group. */
  followers?: readonly AbstractFilterFormController[];
  title: string;
}

export interface FormsEditPageInputs extends EditPageInputs, EditedGroup {
  networkLayer: EavModelEditNetworkLayer;
}

declare module '@/services/navigation/screenInputs' {
  interface ScreenInputs {
    EavModelEditPage: EditPageInputs;
    EavModelFormsEditPage: FormsEditPageInputs;
  }
}
