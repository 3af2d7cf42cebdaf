export { conferenceListService } from './ConferenceListService';
export { communicationsListChatService, metaCommunicationsListChatService } from './clientChats';
