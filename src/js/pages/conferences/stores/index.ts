export {
  type ConferenceListService,
  conferenceListService,
  myConference,
  useConferenceListService,
} from './ConferenceListService';
export type { Message } from './Message';
export { EConferenceAction, type MyConference } from './MyConference';
export { ObservableMessage } from './ObservableMessage';
export type { ConferenceRecord, HistoryMessageData } from './records';
export {
  conferencesUrl,
  createConference,
  editMessage,
  fetchConferenceMessages,
  fetchConferences,
  messageUrl,
  readMessages,
  sendMessage,
  updateConference,
} from './requests';
