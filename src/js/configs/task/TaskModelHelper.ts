import { chosenId, type EAVFieldsWithValues } from '@/eav/model';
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
    const state = chosenId(mapFields.get(ETaskFields.state));
    const model_related = mapFields.get(ETaskFields.model_related);
    return {
      isCompleted: state !== undefined && state === taskServiceInit.statesByCode.get(EEavTaskState.completed),
      templateId: chosenId(mapFields.get(ETaskFields.template_id)) ?? -1,
      model_related,
      isRelatedWithBid: model_related?.getMainValue<'relation'>()?.value?.app?.alias === BID_ALIAS,
    };
  }
}
