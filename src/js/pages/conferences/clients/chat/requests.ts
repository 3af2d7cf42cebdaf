import { api_endpoint, NetworkService } from '@/services/network';
import type { DialogMessageRecord } from '../stores';

export interface DialogContext {
  /** The page of the website on which the client has written. */
  url?: string | null;
}

interface MessagesReply {
  data: DialogMessageRecord[] | null;
  context?: DialogContext | null;
}

const urlOf = (action: 'messages' | 'send', chatId: number) =>
  `${api_endpoint}/external-dialog/${action}/${encodeURIComponent(chatId)}`;

export class CommunicationsChatNetworkLayer extends NetworkService {
  constructor(private chatId: number) {
    super();
  }

  /** Returns the newest message first, as `offset` counts them. The platform's pages are reversed. */
  async getMessages({ limit, offset }: { limit: number; offset: number }) {
    const url = urlOf('messages', this.chatId);
    const { data, context } = await this.fetch<MessagesReply>({ url, params: { offset, limit } });
    return { data: [...(data ?? [])].reverse(), context };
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
