import { application } from '@/eav/applications';
import { TASK_ALIAS } from './constants';
import { TaskListModel } from './TaskListModel';

application(TASK_ALIAS, { listCellModel: ({ model, initData }) => new TaskListModel(model, initData) });
