export { CommunicationsChatModel, fetchChat } from './CommunicationsChatModel';
export {
  CommunicationsListChatService,
  communicationsListChatService,
} from './CommunicationsListChatService';
export { COMMUNICATIONS_APP_ALIAS, type DialogMessageRecord } from './constants';
export {
  MetaCommunicationsListChatService,
  metaCommunicationsListChatService,
} from './MetaCommunicationsListChatService';
