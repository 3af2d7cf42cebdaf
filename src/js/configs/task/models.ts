import { application } from '@/eav/applications';
import { TASK_ALIAS } from './constants';
import { TaskCardModel } from './TaskCardModel';

application(TASK_ALIAS, { cardModel: ({ model, initData }) => new TaskCardModel(model, initData) });
