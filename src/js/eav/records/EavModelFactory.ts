import { type CardInputs, ofApplication, type RecordInputs, type WidgetInputs } from '@/eav/applications';
import { EavModel } from '@/eav/model';
import { EavModelForCardDetail } from './EavModelForCardDetail';

/** Creates the models that applications have registered for their records in lists, cards and widgets. */
export class EavModelFactory {
  static getCardEavModel(inputs: CardInputs): EavModelForCardDetail {
    const { model, initData } = inputs;
    const make = ofApplication(model.application.alias, 'cardModel');
    return make?.(inputs) ?? new EavModelForCardDetail(model, initData);
  }

  /** The list's application decides, whatever application the record names. */
  static getListCellModel(inputs: RecordInputs): EavModel {
    const make = ofApplication(inputs.initData?.application.alias, 'listCellModel');
    return make?.(inputs) ?? new EavModel(inputs.model, inputs.initData);
  }

  static getListEavModel(inputs: RecordInputs): EavModel {
    const make = ofApplication(inputs.model.application.alias, 'listModel');
    return make?.(inputs) ?? new EavModel(inputs.model, inputs.initData);
  }

  static getWidgetListEavModel(inputs: WidgetInputs): EavModel {
    const make = ofApplication(inputs.model.application.alias, 'widgetModel');
    return make?.(inputs) ?? new EavModel(inputs.model, inputs.initData);
  }
}

declare module '@/eav/applications' {
  interface ApplicationConfig {
    /** The record behind a card. */
    cardModel?: (inputs: CardInputs) => EavModelForCardDetail;
  }
}
