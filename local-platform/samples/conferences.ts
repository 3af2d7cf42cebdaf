import { DEPARTMENTS, OFFICES } from './organization';
import { AGENT, EMPLOYEES } from './people';
import { pictureOf } from './pictures';

/** What somebody wrote; nobody, where the platform itself did. */
export interface SampleLine {
  by?: number;
  text: string;
  /** Its texts before it was edited, the newest first. */
  before?: string[];
  pictures?: number[];
  hasDocument?: boolean;
}

export interface SampleConference {
  type: 'dialog' | 'group';
  title?: string;
  author?: number;
  members: number[];
  /** The unit that a system chat is for. */
  owner?: 'company' | 'office' | 'department';
  readonly?: boolean;
  /** The oldest first. */
  lines: SampleLine[];
  /** Hours since the last line. */
  age: number;
  /** How many lines were written each day. Without it all came within minutes of each other. */
  perDay?: number;
  /** How many of the last ones the sample agent has not read. */
  unread?: number;
}

const [HEAD, DIRECTOR, CHIEF, LAWYER, MARKETER] = [2, 3, 4, 5, 6];

/** Lines that two people say in turn. */
const inTurn = (first: number, second: number, texts: readonly string[]) =>
  texts.map((text, index) => ({ by: index % 2 ? second : first, text }));

const TALKS = [
  ['Добрый день! Квартира ещё в продаже?', 'Да, показываю по вечерам.', 'Тогда приведу клиента в четверг.'],
  ['Подскажите, кто ведёт этот дом?', 'Я, там две мои квартиры.'],
  ['Ключи у консьержа, он предупреждён.', 'Спасибо! Буду на месте в 12:00.', 'Домофон не работает, звоните.'],
  ['Выписка пришла, обременений нет.', 'Отлично, передам покупателю.'],
  ['Спасибо за клиента!'],
  ['Подмените меня на показе в субботу?', 'Могу после двух.', 'Договорились, адрес пришлю утром.'],
  ['Банк одобрил ипотеку!', 'Отличная новость, поздравьте клиента от меня.'],
  ['Есть что-нибудь у парка до двадцати миллионов?', 'Одна двушка, пришлю ссылку.'],
  ['Собственник готов уступить?', 'Если выйдут на сделку в этом месяце.', 'Передам, спасибо.'],
  ['Кто забрал каталог новостроек?', 'Он у меня, верну к обеду.'],
  ['Фото получились тёмные, переснимем?', 'Давайте завтра до полудня.'],
  ['Клиент опаздывает на двадцать минут.', 'Ничего, я уже в квартире.'],
  ['Посмотрите, пожалуйста, мой отчёт по рекламе.', 'Посмотрел, всё верно.'],
  ['Можно взять вашего клиента на просмотр дома?', 'Да, он как раз спрашивал про участок.'],
  ['Нотариус перенёс время на 15:00.', 'Хорошо, предупрежу продавца.'],
  ['Поделитесь контактом оценщика?', 'Отправила вам карточку.'],
  ['Вернули ключи от комнаты?', 'Да, лежат у администратора.'],
  ['Когда у вас следующий показ на Арбате?', 'В пятницу в шесть.'],
];

/** The platform's start decides whether they are asked in the morning or in the evening. */
const HOW_IS_WORK = [
  'Анна, сколько у вас показов?',
  'Какие планы?',
  'Анна, что назначено?',
  'Как с показами?',
  'Что у вас по плану?',
];

/** A question and its answer, day after day: long enough for several pages. */
const REPORTS = Array.from({ length: 30 }, (_, day) => [
  HOW_IS_WORK[day % HOW_IS_WORK.length]!,
  `Показов: ${(day % 4) + 1}, звонков в плане: ${(day % 9) + 5}.`,
]).flat();

const dealGroup: SampleConference = {
  type: 'group',
  title: 'Сделка на Мясницкой',
  author: AGENT,
  members: [AGENT, HEAD, LAWYER, 7],
  age: 0.5,
  unread: 2,
  lines: [
    { by: AGENT, text: 'Коллеги, завтра второй показ, нужны новые фото и договор аванса' },
    { by: 7, text: 'Свежие фото после уборки', pictures: [pictureOf('living', 1), pictureOf('kitchen', 2)] },
    {
      by: AGENT,
      text: 'Отлично! Покупатели приедут завтра к 12:30',
      before: ['Отлично! Покупатели приедут к 12:00'],
    },
    { by: HEAD, text: 'Объявление здесь: https://stolica.example.ru/20418' },
    { by: LAWYER, text: '<p>Договор готов, проверьте сумму</p>', hasDocument: true },
  ],
};

const GROUPS = ['Фотосъёмка объектов', 'Дежурства в офисе', 'Новостройки', 'Ипотека: вопросы'];

/** With one colleague after the other; every fifth is a group that the head of her department has made. */
const everyday = Array.from({ length: 23 }, (_, index): SampleConference => {
  const other = index + 7;
  const lines = inTurn(other, AGENT, TALKS[index % TALKS.length]!);
  const talk = { lines, age: 3 + index * 7, unread: index % 6 === 0 ? 1 : 0 };
  return index % 5 === 4
    ? { ...talk, type: 'group', title: GROUPS[(index - 4) / 5], author: HEAD, members: [HEAD, AGENT, other] }
    : { ...talk, type: 'dialog', author: other, members: [AGENT, other] };
});

const staff = (fits: (person: (typeof EMPLOYEES)[number]) => boolean) =>
  EMPLOYEES.filter(fits).map(({ id }) => id);

const officeChat = ({ id, title }: (typeof OFFICES)[number], line: SampleLine): SampleConference => ({
  type: 'group',
  title,
  owner: 'office',
  members: staff(({ officeId }) => officeId === id),
  age: 1,
  unread: 1,
  lines: [line],
});

const announcements: SampleConference = {
  type: 'group',
  title: 'Объявления компании',
  owner: 'company',
  readonly: true,
  members: staff(({ companyId }) => companyId === OFFICES[0]!.company),
  age: 26,
  lines: [
    { text: 'В воскресенье с 2:00 до 4:00 платформа будет недоступна.' },
    { by: CHIEF, text: `Лучший по итогам месяца: ${DEPARTMENTS[0]!.title}. Поздравляю!` },
  ],
};

const dialog = (first: number, second: number, age: number, texts: readonly string[]): SampleConference => ({
  type: 'dialog',
  author: first,
  members: [first, second],
  age,
  lines: inTurn(first, second, texts),
});

/** An agent of the marketer's office. */
const [NORTHERN_AGENT = MARKETER] = staff(
  ({ officeId, role }) => officeId === OFFICES[2]!.id && role === 'Agent',
);

/** What the other accounts talk about without the sample agent. */
const ofOthers = [
  officeChat(OFFICES[1]!, { by: CHIEF, text: 'В пятницу офис работает до 17:00' }),
  officeChat(OFFICES[2]!, { by: MARKETER, text: 'Привезли новые баннеры, забирайте у администратора' }),
  dialog(CHIEF, DIRECTOR, 5, ['Екатерина, отчёт по офису готов?', 'Пришлю до вечера.']),
  dialog(DIRECTOR, LAWYER, 8, ['Посмотрите новый шаблон договора, пожалуйста.', 'Смотрю, будет две правки.']),
  dialog(NORTHERN_AGENT, MARKETER, 3, ['Иван, когда будет планировка?', 'Завтра к обеду.', 'Спасибо, жду!']),
];

/** The conferences in the order of their ids. The sample agent has none with the lawyer, the chief or the marketer. */
export const CONFERENCES: readonly SampleConference[] = [
  { ...dialog(HEAD, AGENT, 2, REPORTS), perDay: 2 },
  dealGroup,
  dialog(AGENT, DIRECTOR, 30, []),
  ...everyday,
  officeChat(OFFICES[0]!, {
    by: DIRECTOR,
    text: 'Планёрка в понедельник в 9:30, переговорная на втором этаже',
  }),
  announcements,
  ...ofOthers,
];
