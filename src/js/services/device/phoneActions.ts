import type { ActionSheetSection } from '@/services/sheets';

export const EActionsPhone = {
  CALL: 'CALL',
  COPY: 'COPY',
  TELEGRAM: 'TELEGRAM',
  VIBER: 'VIBER',
  WHATSAPP: 'WHATSAPP',
} as const;
export type ActionPhone = keyof typeof EActionsPhone;

export const phoneActions: readonly ActionSheetSection<ActionPhone>[] = [
  {
    key: '0',
    data: [
      { key: EActionsPhone.CALL, title: 'Позвонить', iconName: 'Call' },
      { key: EActionsPhone.COPY, title: 'Копировать номер', iconName: 'Copy' },
    ],
  },
  {
    key: '1',
    data: [
      { key: EActionsPhone.WHATSAPP, title: 'Начать чат в WhatsApp', iconName: 'Whatsup' },
      { key: EActionsPhone.VIBER, title: 'Начать чат в Viber', iconName: 'Viber' },
      { key: EActionsPhone.TELEGRAM, title: 'Начать чат в Telegram', iconName: 'Telegram' },
    ],
  },
];
