/** One thing that has happened to a record. */
export interface SampleNotice {
  type: string;
  /** "{user}" stands for a mention of the reader. */
  text: string;
  message?: string;
  byPlatform?: boolean;
}

export interface SampleNotices {
  alias: string;
  id: number;
  /** The record to which the one with the notices belongs. */
  main?: { alias: string; id: number };
  /** The newest first. */
  notices: SampleNotice[];
  isRead?: boolean;
}

const comment = (message: string): SampleNotice => ({ type: 'comment', text: 'Новый комментарий:', message });
const change = (text: string): SampleNotice => ({ type: 'update', text });
const fromPlatform = (text: string): SampleNotice => ({ type: 'status', text, byPlatform: true });

const bid = (id: number): SampleNotices => ({
  alias: 'bid',
  id,
  notices:
    id % 2
      ? [comment('клиент просит перезвонить')]
      : [fromPlatform(`Напоминание о контакте по заявке № ${id}`)],
});

export const task = (id: number): SampleNotices => ({
  alias: 'task',
  id,
  notices: [change(`Изменён срок задачи № ${id}`)],
});

const published = (id: number): SampleNotices => ({
  alias: 'object-realty',
  id,
  notices: [fromPlatform(`Объект № ${id} прошёл модерацию и будет размещён на досках`)],
});

const clientWrote = (id: number): SampleNotices => ({
  alias: 'communications',
  id,
  notices: [{ ...fromPlatform('Клиент написал вам с сайта'), type: 'chat_with_client' }],
});

const read = (notices: SampleNotices) => ({ ...notices, isRead: true });

/** About the sample agent's records, the latest first. */
export const NOTIFICATIONS: readonly SampleNotices[] = [
  {
    alias: 'deal',
    id: 2,
    notices: [
      {
        type: 'mention',
        text: '<p class="message">Договор готов, {user} проверьте сумму аванса до четверга</p>',
      },
      change('Добавлен файл «Договор аванса.pdf»'),
      comment('переговорная забронирована'),
      change('Изменена дата сделки'),
    ],
  },
  published(2),
  bid(15),
  read(task(1)),
  {
    alias: 'comment',
    id: 9001,
    main: { alias: 'task', id: 4 },
    notices: [{ type: 'up_like', text: 'Ваш комментарий оценили' }],
  },
  clientWrote(13),
  {
    alias: 'object-realty',
    id: 3,
    notices: [change('Добавлен файл «План БТИ.pdf»'), comment('площадь сверили')],
  },
  { alias: 'survey', id: 3, notices: [fromPlatform('Пройдите опрос о работе офиса')] },
  { alias: 'news', id: 1, notices: [{ type: 'creation', text: 'Опубликована новость' }] },
  ...[2, 3, 5, 6, 7].flatMap((id) => [bid(id), task(id), read(bid(id + 20))]),
  ...[6, 7, 10].map(published),
  read(clientWrote(58)),
  ...[8, 9, 10].map(bid),
];
