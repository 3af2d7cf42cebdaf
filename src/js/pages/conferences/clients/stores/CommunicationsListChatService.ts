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
  /** The chats that a screen is open on, by their id as text: a push may spell it either way. */
  readonly openedChats = new Map<string, CommunicationChatPageModel>();
  readonly loader: PageLoader = new PageLoader(this, 'Не удалось загрузить чаты');

  /**
   * Has the records of each chat, by its id, read one after the other: one that was read earlier and comes later would
   * take messages out of the chat's count.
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

  /** Takes in what has come while the app was away. */
  async catchUp() {
    // What an open chat loads counts as read.
    await Promise.all([...this.openedChats.values()].map(({ networkLayer }) => networkLayer.catchUp()));
    if (this.page > 0) await Promise.allSettled([this.loader.renew(), this.meta.refresh()]);
  }

  listed(id: ChatId) {
    return this.data.find((chat) => String(chat.id) === String(id));
  }

  /** A row that is listed already stays the one that is shown. Gives that row. */
  moveChatToTop({ chat }: { chat: CommunicationsChatModel }) {
    const row = this.listed(chat.id) ?? chat;
    this.setData([row, ...this.data.filter((other) => other !== row)]);
    return row;
  }

  /** Returns whether an open screen has taken the message. Rejects when the chat's record cannot be read. */
  async onClientMessage(id: ChatId, message: DialogMessageRecord) {
    const key = String(id);
    const isTaken = () => {
      const screen = this.openedChats.get(key);
      screen?.networkLayer.addClientMessage(message);
      return screen !== undefined;
    };
    if (isTaken()) return true;
    const inTurn = this.turns.get(key) ?? takeTurns();
    this.turns.set(key, inTurn);
    return inTurn(async () => {
      const chat = await fetchChat(id);
      // It may have been opened meanwhile.
      if (isTaken()) return true;
      this.chatToTopAndIncreaseBadgeCount(chat, message);
      return false;
    });
  }

  /** `chat` was read after the message had been written, so its count may hold that message already. */
  chatToTopAndIncreaseBadgeCount(chat: CommunicationsChatModel, message: DialogMessageRecord) {
    const { text, date } = message;
    const counted = chat.holds(message) ? chat.unreadMessageCount : 0;
    const listed = this.listed(chat.id);
    const before = listed?.unreadMessageCount ?? chat.unreadMessageCount - Math.min(counted, 1);
    if (before === 0) this.meta.increaseCount();
    // The others may have come just now, too. A count that does not come stays as it was.
    else if (!listed) this.meta.refresh().catch(() => {});
    const row = this.moveChatToTop({ chat });
    row.setUnreadMessageCount(counted ? Math.min(before + 1, counted) : before + 1);
    if (text) row.setLastMessage(text);
    if (date) row.setLastMessageDate(date);
    else row.setLastMessageDateStrNow();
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
