export { communicationsListChatService, metaCommunicationsListChatService } from './clientChats';
export { conferenceListService } from './stores';
