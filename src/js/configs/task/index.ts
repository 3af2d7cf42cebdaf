export { EEavTaskState, ETaskFields, TASK_ALIAS } from './constants';
export { TaskCardModel } from './TaskCardModel';
export { type TaskMeta, TaskModelHelper } from './TaskModelHelper';
export {
  TaskServiceInit,
  type TaskStatistics,
  TaskStatisticsNl,
  taskServiceInit,
  useInitTaskService,
} from './TaskServiceInit';
export { TaskStatusModel } from './TaskStatusModel';
