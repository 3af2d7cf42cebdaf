import { api_endpoint, NetworkService } from '@/services/network';
import type { DialogMessageRecord } from '../stores';

export interface DialogContext {
  /** The page of the site on which the client writes. */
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

  /** The newest first, as `offset` counts them. The platform sends each page the other way round. */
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
