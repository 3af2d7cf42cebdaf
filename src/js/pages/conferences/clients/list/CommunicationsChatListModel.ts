import { communicationsListChatService, metaCommunicationsListChatService } from '../stores';

/** What the page of client chats shows: the list, and the count on its tab. */
export class CommunicationsChatListModel {
  constructor(
    readonly chatService = communicationsListChatService,
    readonly metaCommunicationsService = metaCommunicationsListChatService,
  ) {}

  readonly refresh = () => {
    void this.chatService.loader.refresh();
    // After a failure the count stays as it was. The list reports a lost connection.
    this.metaCommunicationsService.refresh().catch(() => {});
  };
}
