export { ApplicationRouteNavigationService } from './ApplicationRouteNavigationService';
export { AppMainBottomTabsService, appMainBottomTabsService } from './AppMainBottomTabsService';
export { DeeplinkingService, deeplinkingService } from './DeeplinkingService';
export { type CommunicationInputs, toCommunicationsChatPage, toConference } from './openers';
export {
  type ConferenceList,
  foregroundPushes,
  type OpenedConference,
  type RecordAddress,
  type RecordWebPages,
  recordWebPages,
  type TabServices,
  tabServices,
} from './ports';
export { useRemoteNotificationService } from './useRemoteNotificationService';
