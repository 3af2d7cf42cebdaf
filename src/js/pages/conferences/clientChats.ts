import type { FilterEntry } from '@/eav/model';
import { EavSearchListNetworkLayer } from '@/eav/requests';
import { BottomTabDotIndicatorService, EBottomTabId } from '@/services/navigation';

const app = 'communications';
/** Open conversations from the agency's sites that the signed-in user leads. */
const WEB_CONSULTING = 6;
const preFilters: FilterEntry[] = [
  {
    external_id: 'type',
    structure_type: 'terms',
    invert: false,
    values: [{ type: 'communication_type', id: WEB_CONSULTING }],
  },
  { external_id: 'agent', structure_type: 'terms', invert: false, values: [{ special: 'myself' }] },
  { external_id: 'dialog_closed', structure_type: 'terms', invert: false, values: [{ special: 'is_set' }] },
];

/** The clients' chats, those with the latest message first. */
class CommunicationsListChatService extends EavSearchListNetworkLayer {
  constructor() {
    super({
      app,
      preFilters,
      sort_by: 'last_dialog_message_at',
      sort_direction: 'desc',
      offset: 0,
      limit: 10,
    });
  }

  init() {
    return this.search();
  }

  clear() {}
}

/** How many of them have unread messages: the badge of the conferences tab. */
class MetaCommunicationsListChatService extends EavSearchListNetworkLayer {
  constructor() {
    const unread: FilterEntry = {
      external_id: 'unread_message_count',
      structure_type: 'range',
      values: [{ from: 1 }],
    };
    super({ app, preFilters: [...preFilters, unread], type_search: 'meta' });
  }

  async init() {
    this.setCount(0);
    const { meta } = await this.search();
    this.setCount(meta.filtered);
  }

  setCount(count: number) {
    BottomTabDotIndicatorService.setDotIndicator({
      tab: EBottomTabId.CONFERENCES,
      visible: false,
      badge: count ? String(count) : '',
    });
  }

  clear() {
    this.setCount(0);
  }
}

export const communicationsListChatService = new CommunicationsListChatService();
export const metaCommunicationsListChatService = new MetaCommunicationsListChatService();
