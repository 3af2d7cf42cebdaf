import { registerScreens } from '@/services/navigation';

registerScreens({
  ConferencesList: () => import('./list/ConferencesList'),
  Conference: () => import('./chat/ConferencePage'),
  MessageHistoryDiff: () => import('./history/MessageHistoryDiff'),
  CreateGroupConferenceModal: () => import('./groups/CreateGroupConferenceModal'),
  GroupCreationPage: () => import('./groups/GroupCreationPage'),
  ConferenceParticipantController: () => import('./groups/ConferenceParticipantController'),
  AddingNewUserToConference: () => import('./groups/AddingNewUserToConference'),
  CommunicationChatPage: () => import('./clients/chat/CommunicationChatPage'),
});
