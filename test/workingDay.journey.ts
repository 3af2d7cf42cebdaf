/*
 * Plays one agent's day as a chain of steps on a single page and platform, so later steps rest on
 * what earlier ones made. Two counts are read from the desktop first and compared at the end,
 * after a client was called and a mortgage lead created. The object made from the seller's bid is
 * looked for again on the map by its price. A second account's page joins late, to receive a push
 * about a chat message. Steps are reached by the tabs or by an `app-link` event, which is why most
 * of them end with a return to the tabs.
 */
import type { Page } from '@playwright/test';
import { ACCOUNTS } from '../local-platform/samples/accounts';
import { CASES } from '../local-platform/samples/cases';
import { NEED } from '../local-platform/samples/contacts';
import { tomorrow } from './clock';
import { agent, button, expect, heading, input, press, pressEscape, seen, test, turn } from './journey';
import { fillCalculator } from './mortgage';
import { tell } from './pushes';

test.use({ desktop: 'whole' });

/**
 * Picks this agent's flats with the wanted need that have no object yet, since the seller's step
 * has to create one.
 */
const flatsOf = (wanted: number) =>
  CASES.filter(
    (one) => one.agent === agent.id && one.need === wanted && one.category.code === 'flat' && !one.object,
  );
/**
 * The first match in the order of the samples is taken. The samples must hold one of each need,
 * because the steps read its `bid` without a check.
 */
const [seller] = flatsOf(NEED.sell);
const [buyer] = flatsOf(NEED.buy);

const tab = (page: Page, name: string) => page.getByRole('tab', { name: new RegExp(`^${name}`) });

/**
 * The number of open screens differs between steps, so Escape is repeated until the tab shows. The
 * short timeout lets a failed look lead quickly to the next Escape. At least one Escape is
 * pressed, even when the tabs are already in view.
 */
async function backToTabs(page: Page) {
  await expect(async () => {
    await pressEscape(page);
    await expect(tab(page, 'Меню')).toBeVisible({ timeout: 500 });
  }).toPass();
}

/**
 * Reads the first run of digits in the button's text, so "Ипотека 12" gives 12. The button must
 * show a number.
 */
const countOn = async (page: Page, name: RegExp) =>
  Number(/\d+/.exec(await button(page, name).innerText())![0]);

test("an agent's working day, from the desktop back to it", async ({
  signedPage: page,
  platform,
  pageOf,
}) => {
  // Triples the time limit, which all the steps share.
  test.slow();
  const newClients = await countOn(page, /^Новые клиенты/);
  // A count of zero does not match `[1-9]`, so this waits for a button that already shows a
  // positive number.
  const leads = await countOn(page, /^Ипотека [1-9]/);

  await test.step('a new client is called, and the result is written down', async () => {
    await press(page, /^Новые клиенты/);
    // Beside the status and the object, which can be pressed themselves.
    await button(page, /\+7\d{10}/)
      .first()
      .tap({ position: { x: 200, y: 8 } });
    // A client is new until the second contact.
    for (const result of ['Занят, просил перезвонить', 'Познакомились, ждёт подборку']) {
      await press(page, 'Добавить результат');
      // The dots are dropped so that only digits are keyed, as with 1430 for the time.
      await page.getByTestId('result_contact_date').pressSequentially(tomorrow().replaceAll('.', ''));
      await page.getByTestId('result_contact_time').pressSequentially('1430');
      await page.getByTestId('result_contact_text').fill(result);
      await press(page, 'Применить');
      // The form must be gone first: then the text found next is the saved result and not the
      // field, and the second round opens a new form.
      await expect(page.getByTestId('result_contact_text')).toBeHidden();
      await expect(seen(page, result)).toBeVisible();
    }
    await backToTabs(page);
  });

  await test.step("a bid's task is done and leads to the next", async () => {
    await tab(page, 'Задачи').tap();
    // The checkbox is not inside the button but beside it, so the search climbs to the parent they
    // share.
    await button(page, /\d Заявки/)
      .first()
      .locator('..')
      .getByRole('checkbox')
      .tap();
    await press(page, 'Да');
    await input(page, 'Результат контакта').fill('Договорились о показе');
    await input(page, 'Название задачи').fill('Показать квартиру');
    await press(page, /^Дата следующей задачи/);
    await press(page, 'Применить');
    await page.getByTestId('bottom_sheet_step_creation_create').tap();
    await expect(seen(page, 'а также создана задача')).toBeVisible();
  });

  await test.step("a seller's flat becomes an object with photos, and goes to moderation", async () => {
    await tell(page, 'app-link', `agent://office/bid/${seller!.bid}`);
    await press(page, /^Создайте объект/);
    await expect(heading(page, 'Заявка')).toBeVisible();
    await turn(page, 'Далее', 'Тип сделки', 'Категория', 'Вид объекта', 'Расположение');
    await page.getByTestId('address').tap();
    await input(page, 'Адрес').fill('тверская 12');
    await page.getByText('Россия, Москва, Тверская улица, 12', { exact: true }).tap();
    // The button is tapped only once its label has become this one, after the suggestion was
    // chosen.
    await expect(page.getByTestId('address_picker_accept')).toHaveText('Сохранить');
    await page.getByTestId('address_picker_accept').tap();
    await turn(page, 'Далее', 'Об объекте');
    await input(page, 'Общая площадь, м²').fill('54');
    await press(page, /^Количество комнат/);
    // The search stays inside the dialog, because `^2` could match other buttons on the page.
    await page.getByRole('dialog').getByRole('button', { name: /^2/ }).tap();
    await press(page, 'Далее');
    await expect(input(page, 'Общая площадь, м²')).toBeHidden();
    await turn(page, 'Далее', 'О сделке', 'Медиа');
    await press(page, /Добавить фото/);
    for (const name of ['Фото 1', 'Фото 2']) await page.getByRole('checkbox', { name, exact: true }).tap();
    // The number in the label also proves that both photos were ticked.
    await press(page, 'Прикрепить файлы (2)');
    await turn(page, 'Далее', 'Цена и вал');
    await input(page, 'Цена').fill('21500000');
    await input(page, 'Комиссия').fill('430000');
    await turn(page, 'Далее', 'Дополнительно');
    await press(page, 'Создать');
    // The form closes before the requests are read, since the check below looks once and does not
    // poll.
    await expect(heading(page, 'Дополнительно')).toBeHidden();
    // The array must match in length, so a second request would fail here. The two empty objects
    // accept images with any fields, but exactly two of them.
    expect(platform.control.requests('/object-realty/create')).toMatchObject([
      { status: 201, body: { images: [{}, {}] } },
    ]);
    // The price was typed as 21500000 and is shown in groups. `\s` matches an ordinary space as
    // well as a non-breaking one.
    await expect(seen(page, /^21\s500\s000/)).toBeVisible();
    await press(page, /^Разместите объект/);
    await press(page, 'Да, продолжить');
    await press(page, 'Заполнить сейчас');
    await input(page, 'Описание').fill('Светлая квартира с видом на бульвар');
    await input(page, 'Этаж').fill('5');
    await input(page, 'Кадастровый номер').fill('77:01:0001001:54');
    await press(page, /^Основание собственности/);
    await press(page, 'Наследство');
    await press(page, 'Отправить');
    await expect(button(page, /^Идет модерация/)).toBeVisible();
    await backToTabs(page);
  });

  await test.step('it is found on the map', async () => {
    await tab(page, 'Меню').tap();
    await press(page, 'Объекты');
    // This is the price entered in the previous step, so the new object itself has to be in the
    // list.
    await expect(seen(page, /^21\s500\s000/)).toBeVisible();
    await expect(button(page, /^Группа/).first()).toBeVisible();
    await backToTabs(page);
  });

  await test.step("a buyer's mortgage is worked out and becomes a lead", async () => {
    await tell(page, 'app-link', `agent://office/bid/${buyer!.bid}`);
    await fillCalculator(page);
    await turn(page, 'Готово', 'Подборка предложений');
    await press(page, 'Выбрать');
    await turn(page, 'Далее', 'Предварительные условия', 'Брокер', 'Клиент', 'Примечание');
    await press(page, 'Создать');
    await expect(page.getByTestId('card_detail_mortgage-lead')).toBeVisible();
    await backToTabs(page);
  });

  await test.step('her head gets a word about it as a push, and opens the chat', async () => {
    const other = await pageOf(ACCOUNTS[1]!);
    // Both pages must have sent their tokens before the message is written, one request for each.
    await expect.poll(() => platform.control.requests('/device-token', 'PUT')).toHaveLength(2);
    await tab(other, 'Конференции').tap();
    await expect(button(other, /^Кузнецова Анна/)).toBeVisible();
    // The second page leaves the conferences, so the chat is opened later by the push and not by
    // hand.
    await tab(other, 'Меню').tap();

    await tab(page, 'Конференции').tap();
    await press(page, new RegExp(ACCOUNTS[1]!.lastname));
    await input(page, 'Введите сообщение...').fill('Заявка на ипотеку у брокера');
    await press(page, 'Отправить');
    // The optional chaining gives undefined until the first push is shown, and the wait goes on
    // until then.
    const shown = await other.waitForFunction('window.pushChannel?.shown?.[0]');
    const { body, data } = (await shown.jsonValue()) as { body: string; data: object };
    expect(body).toContain('Заявка на ипотеку у брокера');
    // The push's own data is handed back unchanged, as a press on the notification would do.
    await tell(other, 'notification-pressed', data);
    await expect(input(other, 'Введите сообщение...')).toBeVisible();
    await expect(seen(other, 'Заявка на ипотеку у брокера')).toBeVisible();
    await backToTabs(page);
  });

  await test.step("the desktop's numbers have followed", async () => {
    await tab(page, 'Рабочий стол').tap();
    // The numbers may be refreshed late, so they are polled. One lead was created, so 3 must
    // become 4, while for new clients any drop is enough.
    await expect.poll(() => countOn(page, /^Ипотека/)).toBe(leads + 1);
    await expect.poll(() => countOn(page, /^Новые клиенты/)).toBeLessThan(newClients);
  });
});
