import type { Page } from '@playwright/test';
import { atRest, button, drag, expect, goBack, press, test } from './journey';

const cells = (page: Page) => button(page, 'Позвонить');

async function openBids(page: Page) {
  await page.getByRole('tab', { name: 'Меню' }).tap();
  await press(page, 'Заявки');
}

/** The list of records. The page contains only the rows near the screen. */
const list = (page: Page) =>
  page
    .locator('div')
    .filter({ has: cells(page) })
    .filter({ has: page.locator(':scope > div') });

async function scroll(page: Page, to: 'end' | number) {
  await list(page).evaluateAll((found, offset) => {
    const scrolling = found.findLast((element) => getComputedStyle(element).overflowY === 'auto')!;
    scrolling.scrollTop = offset === 'end' ? scrolling.scrollHeight : offset;
  }, to);
  await atRest(page);
}

const measure = (page: Page, what: 'scrollTop' | 'scrollHeight') =>
  list(page).evaluateAll(
    (found, name) => found.findLast((element) => getComputedStyle(element).overflowY === 'auto')?.[name],
    what,
  );
const offset = (page: Page) => measure(page, 'scrollTop');

const SEARCH = '/api/eav/bid/search';

interface SearchBody {
  offset: number;
  filter_values: { filters: { external_id: string }[]; sort_by?: string; sort_direction?: string };
}

test('the bids open as they were left', async ({ signedPage: page, platform }) => {
  await openBids(page);
  await expect(cells(page).first()).toBeVisible();
  await button(page, 'Потребность').tap();
  await page.getByText('Купить', { exact: true }).tap();
  await button(page, 'Применить').tap();
  await expect(button(page, 'Купить')).toBeVisible();

  await scroll(page, 'end');
  await expect.poll(() => offset(page)).toBeGreaterThan(800);
  await button(page, 'Сортировка').tap();
  await button(page, 'Найти').tap();
  await page.getByPlaceholder('Поиск').fill('создания');
  await expect(page.getByText('По возрастанию')).toHaveCount(0);
  await page.getByText('Сначала самые новые').tap();
  await expect.poll(() => offset(page)).toBe(0);

  const saved = () => platform.control.requests('/bid/save-settings').findLast(({ status }) => status)?.body;
  await expect.poll(saved).toMatchObject({ sort_value: { active: 'created_at' } });
  await page.reload();
  await openBids(page);
  await expect(button(page, 'Купить')).toBeVisible();
  await expect(cells(page).first()).toBeVisible();
  const { body } = platform.control.requests(SEARCH).at(-1)!;
  expect((body as SearchBody).filter_values).toMatchObject({
    filters: [{ external_id: 'need' }],
    sort_by: 'created_at',
    sort_direction: 'desc',
  });
});

test('page after page arrives; a failed one is asked again, and nobody loses the place', async ({
  signedPage: page,
  platform,
}) => {
  const arrived = () =>
    platform.control
      .requests(SEARCH)
      .filter(({ status }) => status === 200)
      .map(({ body }) => (body as SearchBody).offset);
  await openBids(page);
  await expect(cells(page).first()).toBeVisible();
  platform.control.answer(SEARCH, 500);
  await scroll(page, 'end');
  await expect(page.getByText('Проблемы на сервере')).toBeVisible();
  expect(arrived()).toEqual([0]);
  for (const pages of [2, 3, 4]) {
    await scroll(page, 0);
    const height = (await measure(page, 'scrollHeight'))!;
    await scroll(page, 'end');
    // The rows of the next page are drawn, not only the spinner.
    await expect.poll(() => measure(page, 'scrollHeight')).toBeGreaterThan(height + 500);
    expect(arrived()).toHaveLength(pages);
  }
  expect(arrived()).toEqual([0, 10, 20, 30]);
  expect(await cells(page).count()).toBeLessThan(30);

  await scroll(page, 3000);
  const place = await offset(page);
  // Cells are recycled during scrolling, so any of them may be outside the screen.
  const boxes = await Promise.all((await cells(page).all()).map((cell) => cell.boundingBox()));
  const box = boxes.find((one) => one && one.y > 200 && one.y < 700)!;
  // A press above the buttons of a cell opens the card.
  await page.touchscreen.tap(box.x + 20, box.y - 25);
  await expect(cells(page).first()).not.toBeVisible();
  await goBack(page);
  await expect(cells(page).first()).toBeVisible();
  expect(await offset(page)).toBe(place);
  expect(arrived()).toHaveLength(4);
});

test('pages that leave the end in reach follow each other, but not a failed one', async ({
  signedPage: page,
  platform,
}) => {
  // In such a high window a page of bids does not fill the list, like a page of users on a phone.
  await page.setViewportSize({ width: 390, height: 6000 });
  const offsets = () => platform.control.requests(SEARCH).map(({ body }) => (body as SearchBody).offset);
  await page.route(`**${SEARCH}`, (route) => {
    if (route.request().postDataJSON().offset === 20) platform.control.answer(SEARCH, 500);
    return route.continue();
  });
  await openBids(page);
  await expect(page.getByText('Проблемы на сервере')).toBeVisible();
  await expect(page.getByText('Проблемы на сервере')).toHaveCount(0);
  expect(offsets()).toEqual([0, 10, 20]);
});

test('a list says why it is empty, and tries again', async ({ signedPage: page, platform }) => {
  const nothing = page.getByText('Ничего не найдено, попробуйте другой поисковой запрос');
  platform.control.answer('/api/eav/bid/init', 500);
  await openBids(page);
  await expect(page.getByText('Проблемы на сервере').first()).toBeVisible();
  platform.control.answer(SEARCH, 'offline');
  await button(page, 'Попробовать снова').tap();
  await expect(page.getByText('Нет соединения с сервером, проверьте интернет')).toBeVisible();
  await expect(nothing).toHaveCount(0);

  platform.control.answer(SEARCH, { status: 200, body: { data: [], meta: { filtered: 0, total: 0 } } });
  await button(page, 'Попробовать снова').tap();
  await expect(nothing).toBeVisible();
  await drag(page, 200, 250, 200, 500);
  await expect(cells(page).first()).toBeVisible();
  expect(platform.control.requests('/api/eav/bid/save-settings')).toHaveLength(0);
});

test('a client is reached from the list', async ({ signedPage: page }) => {
  await openBids(page);
  await cells(page).first().tap();
  const offered = page.getByRole('button', {
    name: /^(Позвонить|Копировать номер телефона|Начать чат в .*)$/,
  });
  await expect(button(page, 'Начать чат в Telegram')).toBeVisible();
  await expect(page.getByText('Добавить результат контакта')).toHaveCount(0);
  await offered.filter({ hasText: 'Копировать' }).tap();
  await expect(page.getByText(/^Номер \+7\d{10} скопирован$/)).toBeVisible();
});
