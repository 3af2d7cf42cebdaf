import type { Page } from '@playwright/test';
import { expect, press, test } from './journey';

const section = (page: Page, name: string) => page.getByRole('button', { name, exact: true });

/** Presses a row long enough to open its menu. */
async function hold(page: Page, name: string) {
  const row = (await section(page, name).boundingBox())!;
  await page.mouse.move(row.x + 100, row.y + 20);
  await page.mouse.down();
  await page.getByRole('button', { name: /избранно(е|го)$/ }).waitFor();
  await page.mouse.up();
}

const firstTwo = (page: Page) =>
  page
    .getByRole('button', { name: /^(Объекты|Заявки|Сделки)$/ })
    .evaluateAll((rows) => rows.slice(0, 2).map((row) => row.textContent));

test('a person finds a section, keeps it on top and opens it once', async ({
  signedPage: page,
  platform: { control },
}) => {
  await page.getByRole('tab', { name: 'Меню' }).tap();
  await expect(section(page, 'Парсер')).toBeVisible();
  // This account has no right to see it.
  await expect(section(page, 'Заказ в разработку NEW')).toHaveCount(0);

  await hold(page, 'Сделки');
  await page.getByRole('button', { name: 'Добавить в избранное' }).tap();
  await expect.poll(() => firstTwo(page)).toEqual(['Сделки', 'Объекты']);
  // The menu needs only the number of tasks from their service.
  control.hold('/eav/task/', 99);
  await page.reload();
  await page.getByRole('tab', { name: 'Меню' }).tap();
  await expect.poll(() => firstTwo(page)).toEqual(['Сделки', 'Объекты']);

  const search = page.getByRole('textbox', { name: 'Найти раздел' });
  await search.fill('сдел');
  await expect(section(page, 'Объекты')).toHaveCount(0);
  const row = (await section(page, 'Сделки').boundingBox())!;
  await page.touchscreen.tap(row.x + 50, row.y + 20);
  await page.touchscreen.tap(row.x + 50, row.y + 20);
  await expect(page.getByRole('heading', { name: 'Сделки' })).toBeVisible();
  await press(page, 'Назад');
  await expect(search).toBeVisible();
});
