export { MyObjectsWidget } from './MyObjectsWidget';
export { MyObjectsWidgetModel } from './MyObjectsWidgetModel';
export { MyObjectsWidgetStatusesModel } from './MyObjectsWidgetStatusesModel';
