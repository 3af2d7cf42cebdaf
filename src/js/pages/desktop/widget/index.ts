export { WidgetBorderRadius, WidgetHorizontalMargin, WidgetsCommonStyles } from '../styles';
export { CreatorFormPanel, type CreatorFormPanelModel } from './CreatorFormPanel';
export { DefaultDesktopWidget, type RoleTitles } from './DefaultDesktopWidget';
export { DesktopToucheServiceContext, DesktopTouchService } from './DesktopTouchService';
export {
  DesktopWidgetWrapper,
  DesktopWidgetWrapperRightComponents,
  ListWidgetWrapper,
  NO_DATA,
} from './DesktopWidgetWrapper';
export { ListViewCarousel } from './ListViewCarousel';
export {
  type RefreshHandle,
  useRefreshHandle,
  useRefreshWidgetsRefsFactory,
  useWidgetLoad,
  type WidgetProps,
} from './refresh';
export { joinFilters, type RoleScope } from './roleScope';
export { WidgetEavModelComponent } from './WidgetEavModelComponent';
