export { communicationsListChatService, metaCommunicationsListChatService } from './clients/stores';
export { conferenceListService } from './stores';
