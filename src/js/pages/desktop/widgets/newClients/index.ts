export { NewClientsBannerWidget } from './NewClientsBannerWidget';
export { NewClientsBannerWidgetModel } from './NewClientsBannerWidgetModel';
