export { EEavTaskState, ETaskFields, TASK_ALIAS } from './constants';
export { EavModelTaskListModel } from './EavModelTaskListModel';
export { type CompletableTask, EavTask, type StatesByCode } from './EavTask';
export { useTaskCreation } from './requestHooks';
export {
  ETaskTabs,
  type TaskAction,
  TaskCompleteNL,
  type TaskCreationInputs,
  TaskDetailsNl,
  type TaskTab,
  taskTabSearch,
} from './requests';
export type { TaskListModel } from './TaskListModel';
export { taskServiceInit } from './TaskServiceInit';
export type { NextTaskInputs } from './useTaskCompleteActions';
