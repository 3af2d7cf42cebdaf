import { application } from '@/eav/applications';
import type { StepCreationConfig } from '@/eav/creation/steps';
import { MultipleBlockForFieldsComponent } from '@/eav/steps';
import { group, step, stepOptions } from '../stepOptions';
import { TASK_ALIAS } from './constants';
import { TaskStepCreationStore } from './TaskStepCreationStore';

/** The groups of all kinds of task: the store shows those of the chosen one. */
const TaskStepCreationConfig: StepCreationConfig = {
  ...stepOptions,
  blocks: [
    step(MultipleBlockForFieldsComponent, [
      group('name_description_composition', 'name', 'description'),
      group('responsible_composition', 'responsible'),
      group('finish_date_planned_composition', 'finish_date_planned'),
      group('start_finish_date_composition', 'start_date', 'finish_date_planned'),
      group('team_composition', 'team'),
      group('address_text_composition', 'address_text'),
      group('bid_composition', 'bid'),
    ]),
  ],
};

application(TASK_ALIAS, {
  stepCreation: {
    config: TaskStepCreationConfig,
    customStore: (props) => new TaskStepCreationStore(props),
    componentWrapper: 'modal',
  },
});
