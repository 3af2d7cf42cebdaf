export { bottomTabTasksListContext } from './bottomTabTasksListContext';
export { EavModelTaskComponent } from './EavModelTaskComponent';
export { EavTaskListActions } from './EavTaskListActions';
