export { MyBidWidget } from './MyBidWidget';
export { MyBidWidgetModel } from './MyBidWidgetModel';
