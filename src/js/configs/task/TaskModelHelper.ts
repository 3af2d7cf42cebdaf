import type { EAVFieldsWithValues } from '@/eav/model';
import { BID_ALIAS } from '../bid/constants';
import { EEavTaskState, ETaskFields } from './constants';
import { taskServiceInit } from './TaskServiceInit';

export interface TaskMeta {
  isCompleted: boolean;
  /** -1 when the task has none. */
  templateId: number;
  model_related: EAVFieldsWithValues | undefined;
  isRelatedWithBid: boolean;
}

export class TaskModelHelper {
  static getMetaInfo({ mapFields }: { mapFields: ReadonlyMap<string, EAVFieldsWithValues> }): TaskMeta {
    const state = mapFields.get(ETaskFields.state)?.getMainValue<'category'>()?.id;
    const template = mapFields.get(ETaskFields.template_id)?.getMainValue<'category'>()?.id;
    const model_related = mapFields.get(ETaskFields.model_related);
    return {
      isCompleted:
        state !== undefined && Number(state) === taskServiceInit.statesByCode.get(EEavTaskState.completed),
      templateId: Number(template ?? -1),
      model_related,
      isRelatedWithBid: model_related?.getMainValue<'relation'>()?.value?.app?.alias === BID_ALIAS,
    };
  }
}
