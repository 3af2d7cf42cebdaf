import type { ActionSheetItem, ActionSheetSection } from '@/services/sheets';

export type RelationAction =
  'CHANGE' | 'CALL' | 'COPY' | 'WRITE' | 'OPEN_PROFILE' | 'TELEGRAM' | 'VIBER' | 'WHATSUP' | 'SHOW';

type Row = ActionSheetItem<RelationAction>;

const call: Row = { key: 'CALL', title: 'Позвонить', iconName: 'Call' };
const copy: Row = { key: 'COPY', title: 'Копировать номер', iconName: 'Copy' };
const write: Row = { key: 'WRITE', title: 'Написать', iconName: 'Chat' };
const change: Row = { key: 'CHANGE', title: 'Изменить', iconName: 'Edit' };
const openCard = (title: string): Row => ({ key: 'OPEN_PROFILE', title, iconName: 'Shown' });

const messengers: Row[] = [
  { key: 'WHATSUP', title: 'Начать чат в WhatsApp', iconName: 'Whatsup' },
  { key: 'VIBER', title: 'Начать чат в Viber', iconName: 'Viber' },
  { key: 'TELEGRAM', title: 'Начать чат в Telegram', iconName: 'Telegram' },
];

const sheets: Record<'users' | 'contact' | 'record', Row[][]> = {
  users: [[call, copy, write, openCard('Открыть профиль'), change], messengers],
  contact: [[call, copy, openCard('Открыть контакт'), change], messengers],
  record: [[{ key: 'SHOW', title: 'Показать', iconName: 'Shown' }, change]],
};

/** The actions for a related employee, contact or other record. `couldEdit` adds "Изменить". */
export const relationActions = (
  kind: keyof typeof sheets,
  couldEdit: boolean,
): ActionSheetSection<RelationAction>[] =>
  sheets[kind].map((rows, index) => ({
    key: String(index),
    data: couldEdit ? rows : rows.filter((row) => row !== change),
  }));
