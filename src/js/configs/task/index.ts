export { EEavTaskState, ETaskFields, TASK_ALIAS } from './constants';
export { EavModelTaskListModel, sortFunctionTaskList } from './EavModelTaskListModel';
export { type CompletableTask, EavTask, type StatesByCode, type TaskRecord } from './EavTask';
export { useTaskCompleteAction, useTaskCreation, useTaskList } from './requestHooks';
export {
  EavModelTaskListNetworkLayer,
  ETaskTabs,
  type TaskAction,
  TaskCompleteNL,
  type TaskCreationInputs,
  TaskDetailsNl,
  type TaskRelation,
  type TaskTab,
  taskTabSearch,
} from './requests';
export { TaskCardModel } from './TaskCardModel';
export type { TaskListModel } from './TaskListModel';
export { type TaskMeta, TaskModelHelper } from './TaskModelHelper';
export {
  TaskServiceInit,
  type TaskStatistics,
  TaskStatisticsNl,
  taskServiceInit,
  useInitTaskService,
} from './TaskServiceInit';
export { TaskStatusModel } from './TaskStatusModel';
export {
  toTaskWithBidAddResultContactModalizeController,
  useTaskCompleteActions,
} from './useTaskCompleteActions';
