export { WidgetBorderRadius, WidgetHorizontalMargin, WidgetsCommonStyles } from '../styles';
export { CreatorFormPanel, type CreatorFormPanelModel } from './CreatorFormPanel';
export { DefaultDesktopWidget } from './DefaultDesktopWidget';
export { DesktopToucheServiceContext, DesktopTouchService } from './DesktopTouchService';
export { DesktopWidgetList } from './DesktopWidgetList';
export {
  DesktopWidgetWrapperRightComponents,
  ListWidgetWrapper,
  NO_DATA,
  periodButton,
} from './DesktopWidgetWrapper';
export { figureOf, getValueFromIntegerField } from './figures';
export { LatestLoad } from './LatestLoad';
export { ListViewCarousel } from './ListViewCarousel';
export { CardPlaceholder, Placeholder } from './Placeholder';
export {
  type FirstPageWidgetProps,
  type RefreshHandle,
  useRefreshHandle,
  useRefreshWidgetsRefsFactory,
  useWidgetLoad,
  type WidgetProps,
} from './refresh';
export { joinFilters, type RoleScope } from './roleScope';
export type { ToEavList } from './ToEavList';
export { useWidgetList, type WidgetListOptions } from './useWidgetList';
export { WidgetEavModelComponent } from './WidgetEavModelComponent';
