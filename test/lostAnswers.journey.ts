// Combines each place where something is created with each failure of the connection and each reaction of the
// user. At the end the platform must have what was meant, and only once.
import { readdirSync, readFileSync } from 'node:fs';
import type { Locator, Page } from '@playwright/test';
import type { ForcedAnswer } from '../local-platform/control';
import { ACCOUNTS } from '../local-platform/samples/accounts';
import { shiftClock, tomorrow } from './clock';
import { agent, atRest, button, expect, goBack, input, press, pressEscape, tap, test, turn } from './journey';

interface Place {
  /** The request that creates the record. An id may follow. */
  path: string;
  /** Opens the screen on which each attempt starts. */
  open(page: Page): Promise<unknown>;
  /** Enters the content. */
  write(page: Page, text: string): Promise<unknown>;
  /** The button that sends it. */
  send(page: Page): Locator;
  /** For places where a second attempt needs another press. */
  sendAgain?(page: Page, text: string): Promise<unknown>;
  /** Resolves when the content has been sent. */
  done(page: Page): Promise<unknown>;
  /** The input with the text to correct. */
  text?(page: Page): Locator;
  /** The number of records if a text that had arrived unanswered is corrected. By default the app asks. */
  corrected?: 2;
  /** The number of records if the same text is sent again hours after it had arrived without an answer. */
  later?: 1;
  /** Opening the place takes long, so only a second press is tested. */
  isLong?: true;
  /** A failed text stays in the chat, and cannot be sent again. */
  isTriedOnce?: true;
  /** The text is visible in the chat until the answer comes, so users do not write it again. */
  isSeenOnItsWay?: true;
  /** Closes the form, and returns to the start of an attempt. */
  leave?(page: Page): Promise<unknown>;
  /** Returns to the start of an attempt after a success. */
  goOn?(page: Page): Promise<unknown>;
}

const openPath =
  (path: string, ...names: (string | RegExp)[]) =>
  async (page: Page) => {
    await page.goto(path);
    for (const name of names) await press(page, name);
  };

const openTab =
  (name: string, ...names: (string | RegExp)[]) =>
  async (page: Page) => {
    await page.getByRole('tab', { name }).tap();
    for (const one of names) await press(page, one);
  };

/** A form that asks before it closes. */
const giveUp = async (page: Page) => {
  await pressEscape(page);
  await press(page, 'Выйти');
};

const message = (page: Page) => input(page, 'Введите сообщение...');

async function writeResult(page: Page, text: string) {
  await page.getByTestId('result_contact_date').pressSequentially(tomorrow().replaceAll('.', ''));
  await page.getByTestId('result_contact_time').pressSequentially('1430');
  await page.getByTestId('result_contact_text').fill(text);
}

async function pick(page: Page, field: string, option: string) {
  await press(page, new RegExp(`^${field}`));
  await page.getByRole('dialog').getByRole('button', { name: option }).first().tap();
  await expect(page.getByRole('dialog')).toHaveCount(0);
}

const result = {
  path: '/api/eav/bid/15',
  send: (page: Page) => button(page, 'Применить'),
  done: (page: Page) => expect(page.getByTestId('result_contact_text')).toBeHidden(),
  text: (page: Page) => page.getByTestId('result_contact_text'),
  leave: giveUp,
  // A result that the bid already has cannot be changed.
  corrected: 2 as const,
};

const chat = {
  write: (page: Page, text: string) => message(page).fill(text),
  send: (page: Page) => button(page, 'Отправить'),
  done: (page: Page) => expect(message(page)).toHaveValue(''),
  text: message,
  corrected: 2 as const,
  // The text stays in the input.
  later: 1 as const,
  isSeenOnItsWay: true as const,
};

async function choose(page: Page, field: string, typed: string, option: RegExp) {
  await press(page, new RegExp(`^${field}`));
  const picker = page.getByTestId('bottom_sheet_items_picker_text_input');
  await picker.pressSequentially(typed);
  await page.getByRole('dialog').getByRole('button', { name: option }).first().tap();
  await expect(page.getByRole('dialog')).toHaveCount(0);
}

const ofClient = (section: RegExp, alias: string): Place => ({
  path: `/${alias}/create`,
  open: openTab('Меню', section),
  async write(page) {
    await press(page, 'Создать');
    if (alias === 'mortgage-lead') await press(page, 'Создать заявку на ипотеку');
    await choose(page, 'Клиент', 'анна', /Анна/);
  },
  send: (page) => button(page, 'Создать'),
  done: (page) => expect(page.getByTestId(`card_detail_${alias}`)).toBeVisible(),
  leave: giveUp,
  goOn: goBack,
});

const inSteps = (page: Page) => page.getByTestId('full_screen_step_creation_create');

const openTasks = openPath('/bid/14', /^Задачи/);

const nextTask = {
  open: openTasks,
  // The next attempt completes the next task.
  goOn: openTasks,
  async write(page: Page, text: string) {
    await page.getByRole('checkbox', { checked: false }).first().tap();
    await press(page, 'Да');
    await input(page, 'Результат контакта').fill(text);
    await input(page, 'Название задачи').fill(text);
    await press(page, /^Дата следующей задачи/);
    await press(page, 'Применить');
  },
  send: (page: Page) => page.getByTestId('bottom_sheet_step_creation_create'),
  done: (page: Page) => expect(input(page, 'Название задачи')).toBeHidden(),
  isLong: true as const,
};

const places: Record<string, Place> = {
  'a task, step by step': {
    path: '/api/eav/task/create',
    open: openTab('Задачи'),
    async write(page, text) {
      await press(page, 'Создать');
      await input(page, 'Название').fill(text);
    },
    send: (page) => page.getByTestId('bottom_sheet_step_creation_create'),
    done: (page) => expect(input(page, 'Название')).toBeHidden(),
    text: (page) => input(page, 'Название'),
    leave: giveUp,
  },
  'an insurance, on one page': ofClient(/^Страховки/, 'insurance'),
  'a mortgage lead': ofClient(/^Заявки на ипотеку/, 'mortgage-lead'),
  'a task of a record': {
    path: '/api/eav/task/create',
    open: openPath('/insurance/1', /^Задачи/),
    async write(page, text) {
      await press(page, 'Создать задачу');
      await input(page, 'Название').fill(text);
      await press(page, /^Ответственный/);
      await press(page, /^Я сам/);
    },
    send: (page) => button(page, 'Создать'),
    done: (page) => expect(input(page, 'Название')).toBeHidden(),
    text: (page) => input(page, 'Название'),
    leave: giveUp,
  },
  "a contact's result, from a card": {
    ...result,
    open: openPath('/bid/15'),
    async write(page, text) {
      await press(page, 'Добавить результат');
      await writeResult(page, text);
    },
  },
  'a comment': {
    ...chat,
    path: '/api/comments/bid/15',
    open: openPath('/bid/15', /^Комменты/),
    write: (page, text) => input(page, 'Комментарий').fill(text),
    text: (page) => input(page, 'Комментарий'),
    done: (page) => expect(input(page, 'Комментарий')).toHaveValue(''),
    async leave(page) {
      await press(page, 'Назад');
      await press(page, /^Комменты/);
    },
  },
  'a message to a client': {
    ...chat,
    path: '/external-dialog/send/',
    async open(page) {
      await page.getByRole('tab', { name: 'Конференции' }).tap();
      await page.getByRole('tab', { name: /С клиентами/ }).tap();
      await press(page, /^Смирнов/);
    },
    async leave(page) {
      await press(page, 'Назад');
      await press(page, /^Смирнов/);
    },
  },
  'a message to a colleague': {
    ...chat,
    path: '/send-message',
    open: openTab('Конференции', /^Воронцов Михаил/),
    isTriedOnce: true,
  },
  "a contact's result, from the list": {
    ...result,
    path: '/api/eav/bid/',
    open: openTab('Меню', 'Заявки'),
    async write(page, text) {
      await press(page, 'Результат');
      await writeResult(page, text);
    },
  },
  'several documents': {
    path: '/mass_create',
    open: openTab('Меню', 'Документы'),
    async write(page) {
      await press(page, 'Создать');
      await pick(page, 'Вид документа', 'Обеспечение сделки');
      await pick(page, 'Название документа', 'Гарантийный сертификат');
      await input(page, 'Количество документов').fill('3');
    },
    send: (page) => button(page, 'Создать'),
    done: (page) => expect(input(page, 'Количество документов')).toBeHidden(),
    leave: giveUp,
  },
  'a contact, for a new bid': {
    path: '/contact/create',
    async open(page) {
      await openTab('Меню', 'Заявки', 'Создать')(page);
      await turn(page, 'Далее', 'Клиент');
    },
    async write(page, text) {
      await tap(page.getByTestId('relation_create_client'));
      const [number] = /\d+/.exec(text)!;
      await input(page, 'Основной телефон').fill(`91612345${number.padStart(2, '0')}`);
      await input(page, 'Имя').fill(text);
    },
    send: (page) => page.getByTestId('bottom_sheet_step_creation_create'),
    done: (page) => expect(input(page, 'Основной телефон')).toBeHidden(),
    text: (page) => input(page, 'Имя'),
    leave: giveUp,
    goOn: (page) => press(page, 'Убрать'),
  },
  'an object of a listing': {
    path: '/create-object-realty',
    async open(page) {
      await openTab('Меню', 'Парсер')(page);
      await button(page, / ₽/).first().waitFor();
      await atRest(page);
      await page.touchscreen.tap(200, 560);
    },
    async write(page, text) {
      await press(page, 'Еще');
      await press(page, 'Создать объект');
      await press(page, /^Дата следующего контакта/);
      const date = page.getByRole('dialog').getByRole('textbox', { name: 'Дата' });
      await date.tap();
      await date.pressSequentially('050320400900');
      await press(page, 'Применить');
      await input(page, 'Имя').fill(text);
      await input(page, 'Телефон').fill('9123456789');
    },
    send: (page) => button(page, 'Создать'),
    done: (page) => expect(input(page, 'Телефон')).toBeHidden(),
    text: (page) => input(page, 'Имя'),
    leave: giveUp,
  },
  "a record's file": {
    path: '/api/upload',
    open: openPath('/deal/11', /^Файлы/),
    async write(page, text) {
      page.once('filechooser', (chooser) => {
        void chooser.setFiles({ name: `${text}.txt`, mimeType: 'text/plain', buffer: Buffer.from(text) });
      });
      await press(page, 'Добавить файлы');
    },
    send: (page) => button(page, 'Файлы'),
    async sendAgain(page, text) {
      await press(page, `Действия: ${text}.txt`);
      await press(page, 'Повторить загрузку');
    },
    done: (page) => expect(page.getByRole('progressbar')).toHaveCount(0),
    isSeenOnItsWay: true,
  },
  "a new record's files": {
    path: '/api/upload',
    open: openTab('Меню', /маркетинг/i),
    async write(page, text) {
      await press(page, 'Создать');
      await turn(page, 'Далее', 'Вид услуги');
      await press(page, 'Фотосъёмка');
      await turn(page, 'Далее', 'Вид планировки', 'Файлы');
      await press(page, 'Загрузить');
      const chooser = page.waitForEvent('filechooser');
      await press(page, 'Файлы');
      const buffer = Buffer.from(text);
      await (await chooser).setFiles({ name: `${text}.txt`, mimeType: 'text/plain', buffer });
      await turn(page, 'Далее', 'Примечание', 'Желаемая дата');
    },
    send: inSteps,
    done: (page) => expect(inSteps(page)).toBeHidden(),
    isLong: true,
    goOn: goBack,
  },
  'the next task of a bid': { ...nextTask, path: '/api/eav/task/create' },
  'the result before the next task': { ...nextTask, path: '/api/eav/bid/14' },
  'a group': {
    path: '/api/conference',
    open: openTab('Конференции'),
    async write(page, text) {
      await press(page, 'Новая группа');
      await input(page, 'Добавить участников').fill('Громов Сергей');
      await page.getByRole('checkbox', { name: 'Громов Сергей' }).tap();
      await press(page, 'Продолжить');
      await page.getByPlaceholder('Введите название группы').fill(text);
    },
    send: (page) => button(page, 'Создать группу'),
    done: (page) => expect(page.getByPlaceholder('Введите название группы')).toBeHidden(),
    text: (page) => page.getByPlaceholder('Введите название группы'),
    async leave(page) {
      await goBack(page);
      await giveUp(page);
    },
    goOn: goBack,
  },
};

const LATER = 3 * 3_600_000;

/** The failures of the connection. If the record is found at once, the user need not do anything. */
const failures: { how: string; answer: ForcedAnswer; isFound?: true; isInLift?: true }[] = [
  { how: 'before the platform acts', answer: 'offline' },
  { how: 'after it has acted', answer: 'lost', isFound: true },
  { how: 'after it has acted, with a 504', answer: { behind: 504 }, isFound: true },
  { how: 'after it has acted, with an unreadable answer', answer: { behind: 'broken' }, isFound: true },
  { how: 'after it has acted, and for whoever looks', answer: 'lost', isInLift: true },
];

/** The reactions of the user. Each ends with a press. */
const actions: Record<string, (page: Page, place: Place, text: string) => Promise<unknown>> = {
  'presses again': async () => {},
  'corrects a letter': (page, place, text) => place.text!(page).fill(`${text}!`),
  async 'leaves and begins anew'(page, { leave, write }, text) {
    await leave!(page);
    await write(page, text);
  },
};

/** All files that send something, and whether that may be repeated. If not, the table above has it. */
const senders = {
  once: [
    'components/media/upload/sendFile.ts',
    'configs/bid/results/requests.ts',
    'configs/task/requestHooks.ts',
    'eav/cards/sections/comments/EavCommentsNetworkLayer.ts',
    'eav/requests/create.ts',
    'pages/conferences/clients/chat/requests.ts',
    'pages/conferences/stores/requests.ts',
    'pages/externalObjects/CreateObjectRealtyFromExternalObject.ts',
  ],
  // Searches, calculations, corrections and marks. A user's second complaint changes nothing.
  again: [
    'configs/bid/BidRejectNl.ts',
    'configs/egrn/creation/requests.ts',
    'configs/task/requests.ts',
    'eav/addresses/requests.ts',
    'eav/cards/source/updateRecord.ts',
    'eav/clusters/ClusterSearch.ts',
    'eav/filters/screen/EavListNetworkLayer.ts',
    'eav/lists/search/EavListSearch.ts',
    'eav/relations/search.ts',
    'eav/requests/search.ts',
    'eav/requests/update.ts',
    'pages/desktop/rating/sources.ts',
    'pages/mortgage/model/requests.ts',
    'pages/notifications/stores/requests.ts',
    'pages/realty/forms/ObjectRealtyEditModel.ts',
    'stores/initializeData/EavInitializeNetworkLayer.ts',
    'stores/mainUser/tokenEndpoint.ts',
    'stores/violentContent/ModelComplaintNetworkService.ts',
  ],
};

test('whatever sends something is known here: a new one belongs into the table, or may come twice', () => {
  const found = readdirSync('src/js', { recursive: true, encoding: 'utf8' })
    .filter((file) => /(?<!\.test)\.tsx?$/.test(file))
    .filter((file) => /method: .*'POST'/.test(readFileSync(`src/js/${file}`, 'utf8')));
  expect(found.sort()).toEqual([...senders.once, ...senders.again].sort());
});

const possible = ({ isLong, text, leave }: Place) => [
  'presses again',
  ...(text && !isLong ? ['corrects a letter'] : []),
  ...(leave && !isLong ? ['leaves and begins anew'] : []),
];

/** The whole test run tries a third of each place. `npm test -- lostAnswers` tries everything. */
const isWhole = Boolean(process.env.NAMED);

for (const [index, [name, place]] of Object.entries(places).entries()) {
  const { path, open, write, send, done, corrected = 1, later = 2, goOn, leave } = place;
  const { isTriedOnce, isSeenOnItsWay, isLong } = place;
  const sendAgain = place.sendAgain ?? ((page: Page) => send(page).tap());

  test(`${name} is made once, whatever the line and the person do`, async ({
    signedPage: page,
    platform: { control, signIn },
  }) => {
    const request = `POST ${path}`;
    const made = () =>
      control
        .requests(new RegExp(`${path}\\d*$`), 'POST')
        .filter(({ status = 500, userId }) => status < 300 && userId === agent.id).length;
    // The app asks whether the record that had arrived without an answer is the corrected one.
    const question = page.getByRole('alertdialog', { name: 'Похоже, уже создано' });
    let isAnother = false;
    await page.addLocatorHandler(question, () =>
      press(page, isAnother ? 'Создать ещё одну' : /^(Открыть|Оставить)$/),
    );
    /** Presses the button while the connection fails, and waits for the message. */
    async function sendInVain(answer: ForcedAnswer, isInLift = false) {
      control.answer(request, answer);
      const reconnect = isInLift ? control.disconnect() : () => {};
      await send(page).tap();
      // Closes the toast, which would else count as the next message.
      await page.getByText(/^(Нет соединения|Ошибка загрузки|Запись создана, но)/).tap();
      await expect(page.getByRole('alert')).toHaveCount(0);
      reconnect();
    }
    await open(page);
    let tries = 0;
    /** Enters a new text, runs the steps that send it, and continues from there. */
    async function attempt(title: string, copies: number, steps: (text: string) => Promise<unknown>) {
      tries += 1;
      if (!isWhole && (tries + index) % 3) return;
      await test.step(title, async () => {
        const text = `Проверка связи ${tries}`;
        const before = made();
        await write(page, text);
        await steps(text);
        await done(page);
        // The question also covers the form.
        await expect(question).toBeHidden();
        await done(page);
        await expect.poll(() => made() - before).toBe(copies);
        await goOn?.(page);
      });
    }

    for (const { how, answer, isFound, isInLift } of failures) {
      if (isTriedOnce && !isFound) continue;
      if (isFound) {
        await attempt(how, 1, () => {
          control.answer(request, answer);
          return send(page).tap();
        });
        continue;
      }
      for (const [action, act] of Object.entries(actions)) {
        if (!possible(place).includes(action)) continue;
        const copies = isInLift && action === 'corrects a letter' ? corrected : 1;
        await attempt(`${how}, and the person ${action}`, copies, async (text) => {
          await sendInVain(answer, isInLift);
          await act(page, place, text);
          await sendAgain(page, text);
        });
      }
    }

    const isText = path !== '/api/upload';
    if (isText && !isTriedOnce)
      await attempt('before the platform acts, and a colleague makes the same', 1, async (text) => {
        const lost = page.waitForRequest((one) => one.method() === 'POST' && one.url().includes(path));
        await sendInVain('offline');
        const headers = { authorization: `Bearer ${signIn(ACCOUNTS[1]!.email).access_token}` };
        const { status } = await fetch((await lost).url(), {
          method: 'POST',
          headers,
          body: (await lost).postData(),
        });
        expect(status).toBeLessThan(300);
        await sendAgain(page, text);
      });

    if (isText && !isLong)
      await attempt('after the same was made a moment ago', 2, async (text) => {
        await send(page).tap();
        await done(page);
        await goOn?.(page);
        await write(page, text);
        if (isTriedOnce) control.answer(request, 'lost');
        else await sendInVain('offline');
        await sendAgain(page, text);
      });

    if (leave && !isLong)
      await attempt('unseen, and the person wants the same hours later', later, async (text) => {
        await sendInVain('lost', true);
        await leave(page);
        shiftClock(LATER);
        await page.evaluate(shiftClock, LATER);
        await write(page, text);
        isAnother = true;
        await sendAgain(page, text);
      });
    isAnother = false;

    await attempt('late, and the person presses again', 1, async () => {
      const arrive = control.hold(request);
      await send(page).dblclick();
      await expect.poll(() => control.requests(path, 'POST').at(-1)?.status).toBeUndefined();
      arrive();
    });
    if (isSeenOnItsWay || isLong) return;
    await attempt('late, and the person leaves and begins anew', 1, async (text) => {
      const arrive = control.hold(request);
      await send(page).tap();
      await expect.poll(() => control.requests(path, 'POST').at(-1)?.status).toBeUndefined();
      await actions['leaves and begins anew']!(page, place, text);
      await send(page).tap();
      // The button waits a second for further presses.
      await page.waitForTimeout(1200);
      arrive();
    });
  });
}

test('a file that its person takes back leaves nothing at its record, whatever the line does', async ({
  signedPage: page,
  platform: { control },
}) => {
  const { open, write, send } = places["a record's file"]!;
  const kept = () =>
    control.statuses('/api/upload', 'POST').filter((status) => status === 200).length -
    control.statuses('/api/upload/', 'DELETE').length;
  const takeBack = async (name: string) => {
    await press(page, `Действия: ${name}.txt`);
    await press(page, /^Удалить/);
  };
  await open(page);

  for (const { how, answer, isInLift } of failures) {
    await test.step(how, async () => {
      control.answer('POST /api/upload', answer);
      const reconnect = isInLift ? control.disconnect() : () => {};
      await write(page, how);
      await send(page).tap();
      await takeBack(how);
      if (isInLift) {
        // The app cannot find out yet whether the file has arrived, so it stays in the list.
        await page.getByText('Не удалось удалить файлы').tap();
        reconnect();
        await takeBack(how);
      }
      await expect(button(page, `Действия: ${how}.txt`)).toHaveCount(0);
      expect(kept()).toBe(0);
    });
  }

  await test.step('late', async () => {
    const arrive = control.hold('POST /api/upload');
    await write(page, 'late');
    await send(page).tap();
    await expect.poll(() => control.requests('/api/upload', 'POST').at(-1)?.status).toBeUndefined();
    await press(page, 'Отменить загрузку late.txt');
    await takeBack('late');
    arrive();
    await expect(button(page, /^Действия: late/)).toHaveCount(0);
    expect(kept()).toBe(0);
  });
});
