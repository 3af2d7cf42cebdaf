import type { AbstractFilterFormController } from '@/eav/forms';
import type { EAVInitApplicationData, EavModel, EavRecord } from '@/eav/model';
import type { EavModelEditNetworkLayer } from '@/eav/requests';

/** What the page with a record's groups of fields is opened with. */
export interface EditPageInputs {
  cardModel: EavModel;
  initData: EAVInitApplicationData;
  /** Takes the record as each save leaves it. */
  onNewCard: (record: EavRecord) => void;
  /** How the page opens; it is pushed unless this says otherwise. */
  navigationProps?: { openType: 'push' | 'showModal' };
}

/** One group of fields: the very controllers of the page beneath. */
export interface EditedGroup {
  forms: readonly AbstractFilterFormController[];
  /** Fields that are not shown, but saved or put back with the group. */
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
