import { application } from '@/eav/applications';
import { EditRowsStore } from '@/eav/editing';
import type { AbstractFieldRelationFormController, BlocksOfFieldsProps } from '@/eav/forms';
import { stacked } from '../blockEntries';
import { editConfig, editRow, generalRow } from '../editOptions';
import { ETaskFields, TASK_ALIAS } from './constants';

/** Every field of a task has a box of its own. */
const boxes = (ids: string) => ids.split(' ').map((id) => stacked(`${id}_composition`, id));

const general = boxes(
  'state name template_id date_start finish_date_planned description responsible model_related team',
);
const additional = boxes('result_comment is_finished_in_time finish_date');

export const TaskEditConfig = editConfig([
  ...general,
  generalRow(),
  ...additional,
  editRow('additional_info_composition', { title: 'Дополнительное', iconName: 'REPORT' }),
]);

export class TaskEditStore extends EditRowsStore {
  constructor(props: BlocksOfFieldsProps) {
    super(props, { general_info_composition: general, additional_info_composition: additional });
  }

  override getSpecificEntities(): Record<string, unknown> {
    const kind = this.mapFields.get(ETaskFields.template_id) as
      | AbstractFieldRelationFormController
      | undefined;
    return { template_id: kind?.store.selectedItems[0]?.id };
  }
}

application(TASK_ALIAS, { edit: { config: TaskEditConfig, store: (props) => new TaskEditStore(props) } });
