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
    const stateField = mapFields.get(ETaskFields.state);
    const state = chosenId(stateField);
    const completed = taskServiceInit.statesByCode.get(EEavTaskState.completed);
    const model_related = mapFields.get(ETaskFields.model_related);
    return {
      // A task opened by a link may be loaded before the states of tasks are known.
      isCompleted:
        completed === undefined
          ? stateField?.getMainValue<'category'>()?.code === EEavTaskState.completed
          : state === completed,
      templateId: chosenId(mapFields.get(ETaskFields.template_id)) ?? -1,
      model_related,
      isRelatedWithBid: model_related?.getMainValue<'relation'>()?.value?.app?.alias === BID_ALIAS,
    };
  }
}
