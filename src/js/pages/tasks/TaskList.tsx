import { chipRow, filterOptions } from '@/configs/filterOptions';
import { TASK_ALIAS, type TaskListModel } from '@/configs/task';
import { EavTaskListActions } from '@/configs/task/cell';
import type { FormGeneratorConfig } from '@/eav/forms';
import { EavListCellComponent, type VisibleField } from '@/eav/lists';
import { PLURAL_FORMS } from '@/utils/plural';
import { type CellProps, listScreen, modelCells } from '../entities/listScreen';

const TaskListConfig: FormGeneratorConfig = {
  ...filterOptions,
  fields: [],
  chipFields: chipRow('state', 'finish_date_planned', 'task_type', 'responsible'),
};

const NO_FIELDS: VisibleField[] = [];

const Cell = (props: CellProps<TaskListModel>) => (
  <EavListCellComponent
    {...props}
    visibleFields={NO_FIELDS}
    // Cells are recycled, but the button has the request of its task: so it needs a key.
    actions={<EavTaskListActions key={props.model.id} item={props.model} />}
  />
);

export default listScreen({
  alias: TASK_ALIAS,
  filter: TaskListConfig,
  takes: 'currentFilter',
  pluralForms: PLURAL_FORMS.GENITIVE_TASK,
  cells: { ...modelCells<TaskListModel>(NO_FIELDS), Cell },
  creation: 'EavStepCreationPage',
});
