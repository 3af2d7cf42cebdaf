import { action, makeObservable } from 'mobx';
import {
  EavSearchListNetworkLayer,
  EavSearchListWithPaginationNetworkLayer,
  PageLoader,
  readPage,
} from '@/eav/requests';
import { takeTurns } from '@/utils/takeTurns';
import type { CommunicationChatPageModel } from '../chat/CommunicationChatPageModel';
import { CommunicationsChatModel, fetchChat } from './CommunicationsChatModel';
import {
  COMMUNICATIONS_APP_ALIAS,
  type DialogMessageRecord,
  ECommunicationsFields,
  MY_CHATS,
} from './constants';
import { metaCommunicationsListChatService } from './MetaCommunicationsListChatService';

type ChatId = number | string;

/** The user's chats with clients, those with the latest message first. */
export class CommunicationsListChatService extends EavSearchListWithPaginationNetworkLayer<CommunicationsChatModel> {
  /** The chats on open screens, by their id as text: in a push it may be a number or a text. */
  readonly openedChats = new Map<string, CommunicationChatPageModel>();
  readonly loader: PageLoader = new PageLoader(this, 'Не удалось загрузить чаты');

  /**
   * The records of a chat are loaded one after the other: an older answer that comes late would lower the
   * chat's count.
   */
  private turns = new Map<string, ReturnType<typeof takeTurns>>();

  constructor(private meta = metaCommunicationsListChatService) {
    const chats = new EavSearchListNetworkLayer({
      app: COMMUNICATIONS_APP_ALIAS,
      preFilters: MY_CHATS,
      sort_by: ECommunicationsFields.last_dialog_message_at,
      sort_direction: 'desc',
    });
    super({
      searchListNetworkLayer: { search: (page) => readPage(page, (step) => chats.search(step)) },
      parserModel: (record) => new CommunicationsChatModel(record),
    });
    makeObservable(this, {
      chatToTopAndIncreaseBadgeCount: action,
      decreaseBadgeCountOnChat: action,
      clear: action,
    });
  }

  override init() {
    return this.loader.refresh();
  }

  /** Loads what has changed while the app was in the background. */
  async catchUp() {
    // Open chats come first: when their messages are loaded, the platform marks them as read.
    await Promise.all([...this.openedChats.values()].map(({ networkLayer }) => networkLayer.catchUp()));
    if (this.page > 0) await Promise.allSettled([this.loader.renew(), this.meta.refresh()]);
  }

  listed(id: ChatId) {
    return this.data.find((chat) => String(chat.id) === String(id));
  }

  /** Moves a chat to the top and returns its row. A chat that is already in the list keeps its object. */
  moveChatToTop({ chat }: { chat: CommunicationsChatModel }) {
    const row = this.listed(chat.id) ?? chat;
    this.setData([row, ...this.data.filter((other) => other !== row)]);
    return row;
  }

  /** Moves the chat to the top with this message as its last one. */
  showLast(chat: CommunicationsChatModel, { text, date }: DialogMessageRecord) {
    const row = this.moveChatToTop({ chat });
    if (text) row.setLastMessage(text);
    if (date) row.setLastMessageDate(date);
    else row.setLastMessageDateStrNow();
    return row;
  }

  /** Resolves with whether an open screen shows the message. Rejects if the chat cannot be loaded. */
  async onClientMessage(id: ChatId, message: DialogMessageRecord) {
    const key = String(id);
    const isTaken = () => {
      const screen = this.openedChats.get(key);
      screen?.takeClientMessage(message);
      return screen !== undefined;
    };
    if (isTaken()) return true;
    const inTurn = this.turns.get(key) ?? takeTurns();
    this.turns.set(key, inTurn);
    return inTurn(async () => {
      const chat = await fetchChat(id);
      // The chat may have been opened meanwhile.
      if (isTaken()) return true;
      this.chatToTopAndIncreaseBadgeCount(chat, message);
      return false;
    });
  }

  /** `chat` was loaded after the message was written, so its count may already include the message. */
  chatToTopAndIncreaseBadgeCount(chat: CommunicationsChatModel, message: DialogMessageRecord) {
    const counted = chat.holds(message) ? chat.unreadMessageCount : 0;
    const listed = this.listed(chat.id);
    const before = listed?.unreadMessageCount ?? chat.unreadMessageCount - Math.min(counted, 1);
    if (before === 0) this.meta.increaseCount();
    // The other unread messages may be new, too, so the count is loaded. After a failure it stays as it was.
    else if (!listed) this.meta.refresh().catch(() => {});
    const row = this.showLast(chat, message);
    row.setUnreadMessageCount(counted ? Math.min(before + 1, counted) : before + 1);
  }

  decreaseBadgeCountOnChat(id: ChatId) {
    const chat = this.listed(id);
    if (chat?.unreadMessageCount) this.meta.decreaseCount();
    chat?.setUnreadMessageCount(0);
  }

  override clear() {
    this.setData([]);
    this.openedChats.clear();
    this.turns.clear();
    this.loader.reset();
  }
}

export const communicationsListChatService = new CommunicationsListChatService();
