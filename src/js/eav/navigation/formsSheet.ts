import type { AbstractFilterFormController, FieldEntities } from '@/eav/forms';
import { MODALIZE_NAVIGATION_COMPONENTS, NavigationService } from '@/services/navigation';
import type { EavPage } from './contexts';

interface FormsSheet {
  title?: string;
  forms: readonly AbstractFilterFormController[];
  /** Called with every change of a field; without it nothing is saved. */
  updateModel: { onEntityUpdate?: (entity: FieldEntities) => void };
}

/** Fields that are shown in a sheet of their own. */
export class AbstractFormsModalizeModel {
  readonly title: string;
  readonly forms: FormsSheet['forms'];
  readonly updateModel: FormsSheet['updateModel'];

  constructor({ title = '', forms, updateModel }: FormsSheet) {
    this.title = title;
    this.forms = forms;
    this.updateModel = updateModel;
  }
}

export interface FormsSheetInputs {
  model: AbstractFormsModalizeModel;
  /** The kind of page with the fields; by default a view page. */
  pageContext?: EavPage;
}

declare module '@/services/navigation/screenInputs' {
  interface ScreenInputs {
    BottomSheetFormsModalize: FormsSheetInputs;
  }
}

export const toBottomSheetFormsModalize = (passProps: FormsSheetInputs) =>
  NavigationService.showModal({
    name: MODALIZE_NAVIGATION_COMPONENTS.BottomSheetFormsModalize.name,
    passProps,
    options: { animation: 'none', backgroundColor: 'transparent' },
  });
