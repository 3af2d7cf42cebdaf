export { MyTasksWidget } from './MyTasksWidget';
