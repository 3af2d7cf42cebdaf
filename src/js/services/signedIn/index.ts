export { ApplicationRouteNavigationService } from './ApplicationRouteNavigationService';
export { AppMainBottomTabsService, appMainBottomTabsService } from './AppMainBottomTabsService';
export { deeplinkingService } from './DeeplinkingService';
export { type CommunicationInputs, isChatOn, toCommunicationsChatPage, toConference } from './openers';
export {
  type ConferenceList,
  foregroundPushes,
  type OpenedConference,
  recordWebPages,
  tabServices,
} from './ports';
export { useRemoteNotificationService } from './useRemoteNotificationService';
