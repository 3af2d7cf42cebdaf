import { api_endpoint, NetworkService } from '@/services/network';
import type { DialogMessageRecord } from '../stores';

export interface DialogContext {
  /** The page of the site on which the client writes. */
  url?: string | null;
}

interface MessagesReply {
  /** The oldest first, though `offset` counts from the newest. */
  data: DialogMessageRecord[] | null;
  context?: DialogContext | null;
}

const urlOf = (action: 'messages' | 'send', chatId: number) =>
  `${api_endpoint}/external-dialog/${action}/${encodeURIComponent(chatId)}`;

export class CommunicationsChatNetworkLayer extends NetworkService {
  constructor(private chatId: number) {
    super();
  }

  getMessages({ limit, offset }: { limit: number; offset: number }) {
    return this.fetch<MessagesReply>({ url: urlOf('messages', this.chatId), params: { offset, limit } });
  }
}

export class CommunicationsChatSendMessageNetworkLayer extends NetworkService {
  constructor(private chatId: number) {
    super();
  }

  sendMessage(text: string) {
    return this.fetch({ url: urlOf('send', this.chatId), method: 'POST', body: { text }, parseJson: false });
  }
}
