import { application } from '@/eav/applications';
import { type FormGeneratorConfig, registerFieldViews } from '@/eav/forms';
import {
  asInformation,
  asNote,
  asRecords,
  cardBlocks,
  cardFields,
  cardGroup,
  cardOptions,
} from '../cardOptions';
import { TASK_ALIAS } from './constants';
import { TaskCompleteCustomForm } from './detail/TaskCompleteCustomForm';
import { TaskModelStore } from './detail/TaskModelStore';

registerFieldViews({ TaskCompleteCustomForm });

declare module '@/eav/forms/fieldViews' {
  interface FieldViews {
    TaskCompleteCustomForm: true;
  }
}

export const TaskDetailConfig: FormGeneratorConfig = {
  ...cardOptions(),
  fields: cardBlocks([
    ...cardFields('description', asNote),
    ...cardFields('responsible model_related', asRecords),
    cardGroup('Основное', 'state name template_id date_start finish_date_planned', {
      ...asInformation,
      title: 'Основное',
    }),
  ]),
};

application(TASK_ALIAS, { card: { config: TaskDetailConfig, store: (props) => new TaskModelStore(props) } });
