import { communicationsListChatService, metaCommunicationsListChatService } from '../stores';

/** What the page of client chats shows: the list, and the count on its tab. */
export class CommunicationsChatListModel {
  constructor(
    readonly chatService = communicationsListChatService,
    readonly metaCommunicationsService = metaCommunicationsListChatService,
  ) {}

  readonly refresh = () => {
    void this.chatService.loader.refresh();
    // A count that does not come stays as it was; a lost connection is told once, by the list.
    this.metaCommunicationsService.refresh().catch(() => {});
  };
}
