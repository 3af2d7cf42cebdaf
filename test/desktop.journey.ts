import type { Locator, Page } from '@playwright/test';
import { ACCOUNTS } from '../local-platform/samples/accounts';
import { thisYear } from './clock';
import { desktopStands, foundBehind, OF_HIDDEN_TABS, widget } from './desktop';
import { atRest, button, drag, expect, press, signIn, test } from './journey';

const numberIn = async (control: Locator) => Number(/\d+/.exec(await control.innerText())![0]);
const pull = (page: Page) => drag(page, 330, 100, 330, 400);

test.describe('the desktop', () => {
  test.use({ desktop: 'whole' });

  test('every number of an agent opens exactly the records that it counted', async ({ signedPage: page }) => {
    await desktopStands(page);
    const bids = widget(page, 'Мои заявки').getByRole('group').getByRole('button');
    const numbers = [
      ...(await button(page, /^(Ипотека|Планировка|Заказ юристам|Страховка) [1-9]/).all()),
      button(page, /^Новые клиенты/),
      ...(await bids.all()),
    ];
    expect(numbers.length).toBeGreaterThan(8);
    for (const number of numbers) {
      const counted = await numberIn(number);
      expect(await foundBehind(page, number), await number.innerText()).toBe(counted);
    }
  });

  test('a head of office sees the office, pages through its deals, and a pull asks for everything once', async ({
    page,
    platform: { control },
  }) => {
    await page.goto('/');
    await signIn(page, ACCOUNTS[2]!);
    await desktopStands(page);
    const searches = () =>
      control
        .requests('/search')
        .filter(({ path }) => !OF_HIDDEN_TABS.test(path))
        .map(({ path, body }) => JSON.stringify([path, body]));
    const atStart = searches();
    expect(new Set(atStart).size).toBe(atStart.length);

    control.reset();
    await pull(page);
    await expect.poll(() => searches().length).toBeGreaterThanOrEqual(11);
    await desktopStands(page);
    expect(atStart).toEqual(expect.arrayContaining(searches()));
    expect(new Set(searches()).size).toBe(searches().length);

    const overdue = widget(page, 'Заявки офиса')
      .getByRole('group', { name: 'Просроченные' })
      .getByRole('button')
      .first();
    expect(await foundBehind(page, overdue)).toBe(await numberIn(overdue));

    const deals = widget(page, 'Сделки офиса');
    const cards = deals.getByRole('button', { name: /№ \d+/ });
    const all = await foundBehind(page, deals.getByRole('button', { name: 'Смотреть все' }));
    expect(all).toBeGreaterThan(10);
    // The list must have the widget's filter: the open deals of the office.
    const [counted, ...listed] = control
      .requests('/api/eav/deal/search')
      .map(({ body }) => (body as { filter_values: { filters: unknown[] } }).filter_values.filters);
    expect(counted!.length).toBeGreaterThan(0);
    expect(listed.at(-1)).toEqual(expect.arrayContaining(counted!));
    await expect(cards).toHaveCount(10);
    await cards.last().scrollIntoViewIfNeeded();
    await expect(cards).toHaveCount(Math.min(all, 20));
  });

  test('what failed says so and invites to nothing; what is empty invites to create', async ({
    page,
    platform: { control },
  }) => {
    for (const path of ['/bid/search', '/deal/search']) control.answer(path, 500, 99);
    await page.goto('/');
    await signIn(page, ACCOUNTS[0]!);
    for (const name of ['Мои заявки', 'Мои сделки'])
      await expect(widget(page, name)).toContainText('Нет данных');
    await expect(button(page, /^Новые клиенты/)).toHaveCount(0);

    control.reset();
    const nothing = { status: 200, body: { data: [], meta: { filtered: 0, total: 0 } } };
    for (const path of ['/bid/search', '/deal/search', '/order-lawyer/search'])
      control.answer(path, nothing, 99);
    await pull(page);
    await expect(button(page, /^Пора выходить на сделку!/)).toBeVisible();
    await expect(widget(page, 'Мои заявки')).toHaveCount(0);
    await expect(button(page, 'Заказ юристам')).toBeVisible();
    await press(page, 'Создать');
    await expect(page.getByRole('heading', { name: 'Тип заявки' })).toBeVisible();
  });

  test('the dial closes by its backdrop, and creates a contact whose card opens', async ({
    signedPage: page,
  }) => {
    await press(page, 'Создать запись');
    await expect(button(page, 'Объекты')).toBeVisible();
    await atRest(page);
    await page.touchscreen.tap(40, 300);
    await expect(page.getByTestId('speed_dial_bid')).toHaveCount(0);

    await press(page, 'Создать запись');
    await press(page, 'Контакты');
    await page.getByRole('textbox', { name: 'Основной телефон', exact: true }).fill('9161234567');
    await page.getByRole('textbox', { name: 'Имя', exact: true }).fill('Ярослава');
    await page.getByTestId(/step_creation_create/).tap();
    await expect(page.getByTestId('card_detail_contact')).toBeVisible();
    await expect(
      page
        .getByText(/Ярослава/)
        .filter({ visible: true })
        .first(),
    ).toBeVisible();
  });
});

test.describe('the rating', () => {
  test.use({ desktop: 'whole' });

  test('agents are ranked by scope and period, each tab keeps its chip, and a failure is no emptiness', async ({
    signedPage: page,
    platform: { control },
  }) => {
    await desktopStands(page);
    await press(page, 'Рейтинг');
    const rows = button(page, /[Сс]толица/);
    const asked = (path: string) => control.requests(path).map(({ body }) => body);
    await expect(rows.first()).toBeVisible();
    await expect(async () => {
      await drag(page, 200, 780, 200, 250);
      expect(asked('/user/search')).toMatchObject([{ offset: 0 }, { offset: 20 }]);
    }).toPass();
    await press(page, 'По офису');
    await expect
      .poll(() => asked('/user/search')[2])
      .toMatchObject({ offset: 0, filter_values: { sort_by: 'place_office' } });

    control.answer('/rating/search', 500);
    await press(page, 'По валу');
    await expect(page.getByText('Нет данных', { exact: true }).filter({ visible: true })).toBeVisible();
    await press(page, 'По компании');
    await press(page, 'Период');
    await page.getByText('Год', { exact: true }).tap();
    await press(page, 'Применить');
    const year = thisYear();
    await expect
      .poll(() => asked('/rating/search').at(-1))
      .toMatchObject({
        q: {
          parent_structure: { type: 'company', id: 31 },
          periods: [{ date_start: `${year}-01-01` }, { date_end: `${year - 1}-12-31` }],
        },
      });
    expect(asked('/rating/search')).toHaveLength(3);

    control.reset();
    await press(page, 'По баллам');
    await expect
      .poll(() => asked('/user/search')[0])
      .toMatchObject({ filter_values: { sort_by: 'place_office' } });
    await rows.first().tap();
    await expect(page.getByTestId('card_detail_user')).toBeVisible();
  });
});
