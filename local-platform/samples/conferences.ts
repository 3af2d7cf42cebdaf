import { DEPARTMENTS, OFFICES } from './organization';
import { AGENT, EMPLOYEES } from './people';
import { pictureOf } from './pictures';

/** A line of a conference. Without an author it is from the platform itself. */
export interface SampleLine {
  by?: number;
  text: string;
  /** The texts before the edits, the newest first. */
  before?: string[];
  pictures?: number[];
  hasDocument?: boolean;
}

export interface SampleConference {
  type: 'dialog' | 'group';
  title?: string;
  author?: number;
  members: number[];
  /** The unit to which a system chat belongs. */
  owner?: 'company' | 'office' | 'department';
  readonly?: boolean;
  /** The last talk, the oldest line first. Its lines are some minutes apart. */
  lines: SampleLine[];
  /** Talks of earlier days, the oldest first. */
  earlier?: SampleLine[][];
  /** Hours since the last line. */
  age: number;
  /** How many of the last lines the sample agent has not read. */
  unread?: number;
}

const [HEAD, DIRECTOR, CHIEF, LAWYER, MARKETER] = [2, 3, 4, 5, 6];

/** Lines of two people in turn. */
const inTurn = (first: number, second: number, texts: readonly string[]) =>
  texts.map((text, index) => ({ by: index % 2 ? second : first, text }));

const TALKS = [
  ['Добрый день! Квартира ещё в продаже?', 'Да, показываю по вечерам.', 'Тогда приведу клиента в четверг.'],
  ['Подскажите, кто ведёт этот дом?', 'Я, там две мои квартиры.'],
  ['Ключи у консьержа, он предупреждён.', 'Спасибо! Выезжаю.', 'Домофон не работает, звоните.'],
  ['Выписка пришла, обременений нет.', 'Отлично, передам покупателю.'],
  ['Спасибо за клиента!'],
  ['Подмените меня на показе в субботу?', 'Могу после двух.', 'Договорились, адрес пришлю утром.'],
  ['Банк одобрил ипотеку!', 'Отличная новость, поздравьте клиента от меня.'],
  ['Есть что-нибудь у парка до двадцати миллионов?', 'Одна двушка, пришлю ссылку.'],
  ['Собственник готов уступить?', 'Если выйдут на сделку в этом месяце.', 'Передам, спасибо.'],
  ['Вы знаете хорошего замерщика?', 'Да, сейчас пришлю телефон.'],
  ['Ваш клиент забыл у нас папку.', 'Спасибо, заберу по дороге.'],
  ['Клиент опаздывает на двадцать минут.', 'Ничего, я уже в квартире.'],
  ['Посмотрите, пожалуйста, мой отчёт по рекламе.', 'Посмотрела, всё верно.'],
  ['Можно взять вашего клиента на просмотр дома?', 'Да, он как раз спрашивал про участок.'],
  ['Нотариус переносит нас на четверг.', 'Хорошо, предупрежу продавца.'],
  ['Поделитесь контактом оценщика?', 'Отправила вам карточку.'],
  ['Вернули ключи от комнаты?', 'Да, лежат у администратора.'],
  ['Когда у вас следующий показ на Арбате?', 'В пятницу в шесть.'],
  ['Сколько стоит баннер на фасад?', 'Спросите в маркетинге, там есть цены.'],
];

/** The talks of the sample agent with the head of her department. They fill several pages. */
const WITH_HEAD = [
  inTurn(HEAD, AGENT, [
    'Где встречаете оценщика?',
    'У подъезда, он уже едет.',
    'Возьмите с собой копию выписки.',
  ]),
  inTurn(AGENT, HEAD, [
    'Клиент просит рассрочку на комиссию.',
    'Можно на два месяца.',
    'Ему подходит.',
    'Тогда впишите это в договор.',
  ]),
  inTurn(HEAD, AGENT, [
    'Анна, собственник трёшки просит отчёт по рекламе.',
    'Отправлю через полчаса.',
    'И показы за месяц добавьте, пожалуйста.',
    'Добавила, письмо ушло.',
  ]),
  inTurn(HEAD, AGENT, ['Сможете подежурить в субботу?', 'Могу до трёх.', 'Выручаете, записал вас до трёх.']),
  inTurn(HEAD, AGENT, ['Как выглядит ваша неделя?', 'Показов: 4, звонков в плане: 12.', 'Отличный темп.']),
  inTurn(AGENT, HEAD, [
    'Покупатели просят скидку сто тысяч.',
    'А что собственник?',
    'Готов уступить половину.',
    'Предлагайте половину и аванс сразу после показа.',
    'Согласились!',
  ]),
  inTurn(HEAD, AGENT, ['В третьем пункте договора старый адрес офиса.', 'Исправила, спасибо, что заметили.']),
  inTurn(AGENT, HEAD, [
    'Можно взять каталог новостроек на встречу?',
    'Он у меня на столе, берите.',
    'Взяла, верну завтра.',
  ]),
  inTurn(HEAD, AGENT, [
    'Банк ответил по ипотеке?',
    'Одобрили, но просят справку о доходах.',
    'Клиент успеет?',
    'Да, бухгалтерия обещала за день.',
  ]),
  inTurn(HEAD, AGENT, [
    'Фотограф свободен в четверг, нужен вам?',
    'Да, на два объекта.',
    'Пришлите адреса.',
    'Отправила вам в задаче.',
  ]),
  inTurn(AGENT, HEAD, [
    'Клиент хочет снять объявление: говорит, нашёл покупателя сам.',
    'Позвоните ему, договор у нас до конца месяца.',
    'Поговорили, остаётся с нами.',
    'Молодец!',
  ]),
  inTurn(HEAD, AGENT, [
    'Стажёру нужно увидеть показ, возьмёте с собой?',
    'Возьму, пусть ждёт меня у метро.',
    'Передал.',
  ]),
  inTurn(HEAD, AGENT, ['Вы поднялись в рейтинге, поздравляю!', 'Спасибо! Помогли две сделки подряд.']),
  inTurn(AGENT, HEAD, [
    'Нотариус переносит сделку на час.',
    'Стороны знают?',
    'Всех предупредила.',
    'Хорошо, переговорная остаётся за вами.',
  ]),
  inTurn(HEAD, AGENT, [
    'Кто звонил по вашей однушке?',
    'Две семьи, обе придут смотреть.',
    'Запишите их в заявки.',
    'Уже записала.',
  ]),
  inTurn(AGENT, HEAD, [
    'Проверьте, пожалуйста, сумму в договоре аванса.',
    'Всё сходится.',
    'Тогда отправляю на подпись.',
    'Отправляйте.',
  ]),
  inTurn(HEAD, AGENT, [
    'Как прошёл показ?',
    'Хорошо, взяли пару дней подумать.',
    'Напомните им о себе сами.',
    'Поставила себе задачу.',
  ]),
];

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

const GROUPS: [title: string, talk: string[]][] = [
  ['Фотосъёмка объектов', ['Фото получились тёмные, переснимем?', 'Давайте завтра до полудня.']],
  ['Дежурства в офисе', ['Кто может подежурить в субботу?', 'Я, до трёх часов.', 'Отлично, спасибо!']],
  ['Новостройки', ['Кто забрал каталог?', 'Он у меня, сейчас принесу.']],
  ['Ипотека: вопросы', ['Банк просит справку по своей форме, где её взять?', 'Отправила вам образец.']],
];

/** The sample agent's chats with colleagues. Every fifth is a group created by the head of her department. */
const everyday = Array.from({ length: 23 }, (_, index): SampleConference => {
  const other = index + 7;
  const talk = { age: 3 + index * 7, unread: index % 6 === 0 ? 1 : 0 };
  const groups = Math.floor(index / 5);
  if (index % 5 === 4) {
    const [title, texts] = GROUPS[groups]!;
    const lines = inTurn(other, AGENT, texts);
    return { ...talk, type: 'group', title, author: HEAD, members: [HEAD, AGENT, other], lines };
  }
  const lines = inTurn(other, AGENT, TALKS[index - groups]!);
  return { ...talk, type: 'dialog', author: other, members: [AGENT, other], lines };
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

/** The conferences of the other accounts without the sample agent. */
const ofOthers = [
  officeChat(OFFICES[1]!, { by: CHIEF, text: 'В пятницу офис работает до 17:00' }),
  officeChat(OFFICES[2]!, { by: MARKETER, text: 'Привезли новые баннеры, забирайте у администратора' }),
  dialog(CHIEF, DIRECTOR, 5, ['Екатерина, отчёт по офису готов?', 'Пришлю через час.']),
  dialog(DIRECTOR, LAWYER, 8, ['Посмотрите новый шаблон договора, пожалуйста.', 'Смотрю, будет две правки.']),
  dialog(NORTHERN_AGENT, MARKETER, 3, ['Иван, когда будет планировка?', 'Завтра к обеду.', 'Спасибо, жду!']),
];

/** The conferences by id. The sample agent has no dialog with the lawyer, the chief or the marketer. */
export const CONFERENCES: readonly SampleConference[] = [
  {
    type: 'dialog',
    author: HEAD,
    members: [HEAD, AGENT],
    age: 2,
    lines: WITH_HEAD.at(-1)!,
    earlier: WITH_HEAD.slice(0, -1),
  },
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
