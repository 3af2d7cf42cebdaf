import { E_ACTION_EVENTS } from '@/services/analytics';
import type { ActionSheetItem, ActionSheetSection } from '@/services/sheets';

/** The actions for a bid's client in a list. */
export const EBidPageListModalActions = {
  CALL: 'CALL',
  COPY_PHONE: 'COPY_PHONE',
  ADD_RESULT: 'ADD_RESULT',
  WHATSUP: 'WHATSUP',
  VIBER: 'VIBER',
  TELEGRAM: 'TELEGRAM',
} as const;
export type BidQuickAction = keyof typeof EBidPageListModalActions;

export const BID_PAGE_LIST_MODAL_TEXT_MAP = {
  CALL: 'Позвонить',
  COPY_PHONE: 'Копировать номер телефона',
  ADD_RESULT: 'Добавить результат контакта',
} as const satisfies Partial<Record<BidQuickAction, string>>;

type Item = ActionSheetItem<BidQuickAction>;

export const ACTIONS_MODLIZE_ITEMS: readonly Item[] = [
  { key: 'CALL', title: BID_PAGE_LIST_MODAL_TEXT_MAP.CALL, iconName: 'Call' },
  { key: 'COPY_PHONE', title: BID_PAGE_LIST_MODAL_TEXT_MAP.COPY_PHONE, iconName: 'Copy' },
  { key: 'ADD_RESULT', title: BID_PAGE_LIST_MODAL_TEXT_MAP.ADD_RESULT, iconName: 'Edit' },
];

const chats: readonly Item[] = [
  { key: 'WHATSUP', title: 'Начать чат в WhatsApp', iconName: 'Whatsup' },
  { key: 'VIBER', title: 'Начать чат в Viber', iconName: 'Viber' },
  { key: 'TELEGRAM', title: 'Начать чат в Telegram', iconName: 'Telegram' },
];

export const quickActionSections = (
  excluded: readonly BidQuickAction[] = [],
): ActionSheetSection<BidQuickAction>[] => {
  const offered = (items: readonly Item[]) => items.filter(({ key }) => !excluded.includes(key));
  return [
    { key: 'BidEavHeaderModel', data: offered(ACTIONS_MODLIZE_ITEMS) },
    { key: 'BidEavHeaderModelTelegram', data: offered(chats) },
  ];
};

export const quickActionEvents: Record<BidQuickAction, E_ACTION_EVENTS> = {
  CALL: E_ACTION_EVENTS.call,
  COPY_PHONE: E_ACTION_EVENTS.copy_phone,
  ADD_RESULT: E_ACTION_EVENTS.press_add_result,
  WHATSUP: E_ACTION_EVENTS.whatsapp,
  VIBER: E_ACTION_EVENTS.viber,
  TELEGRAM: E_ACTION_EVENTS.telegram,
};
