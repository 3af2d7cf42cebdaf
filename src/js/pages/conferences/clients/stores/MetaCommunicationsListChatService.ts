import { action, makeObservable, observable } from 'mobx';
import { EavSearchListNetworkLayer } from '@/eav/requests';
import { BottomTabDotIndicatorService, EBottomTabId } from '@/services/navigation';
import { COMMUNICATIONS_APP_ALIAS, ECommunicationsFields, MY_CHATS } from './constants';

/** How many of the user's client chats have unread messages: the badge of the conferences tab. */
export class MetaCommunicationsListChatService extends EavSearchListNetworkLayer {
  count = 0;

  constructor() {
    super({
      app: COMMUNICATIONS_APP_ALIAS,
      type_search: 'meta',
      preFilters: [
        ...MY_CHATS,
        {
          external_id: ECommunicationsFields.unread_message_count,
          structure_type: 'range',
          values: [{ from: 1 }],
        },
      ],
    });
    makeObservable(this, { count: observable, setCount: action });
  }

  init() {
    this.setCount(0);
    return this.refresh();
  }

  async refresh() {
    const { meta } = await this.search();
    this.setCount(meta.filtered);
  }

  setCount(count: number) {
    this.count = count;
    BottomTabDotIndicatorService.setDotIndicator({
      tab: EBottomTabId.CONFERENCES,
      visible: false,
      badge: count ? String(count) : '',
    });
  }

  increaseCount() {
    this.setCount(this.count + 1);
  }

  decreaseCount() {
    this.setCount(Math.max(0, this.count - 1));
  }

  clear() {
    this.setCount(0);
  }
}

export const metaCommunicationsListChatService = new MetaCommunicationsListChatService();
