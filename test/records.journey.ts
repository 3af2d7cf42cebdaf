import { ACCOUNTS } from '../local-platform/samples/accounts';
import { button, expect, press, test } from './journey';

test.use({ account: ACCOUNTS.find(({ role }) => role === 'Head_company')! });

test('a record of any application is kept in mind, and a failure leaves its marks as they were', async ({
  signedPage: page,
  platform,
}) => {
  for (const [index, alias] of ['contact', 'order-lawyer', 'task', 'user'].entries()) {
    await page.goto(`/${alias}/2`);
    const mark = button(page, /^(Добавить в избранное|Убрать из избранного)$/);
    const before = (await mark.getAttribute('aria-label'))!;
    await mark.tap();
    await expect(mark).not.toHaveAccessibleName(before);
    await press(page, 'Нравится');
    await expect(button(page, 'Не нравится')).toBeVisible();
    await expect.poll(() => platform.control.statuses('/api/likes', 'PUT')).toHaveLength(index + 1);
    await expect(page.getByText(/undefined|null|NaN|\[object/)).toHaveCount(0);
  }

  for (const [answer, text] of [
    [403, 'Нет доступа'],
    [404, 'Нет данных'],
    [500, 'Проблемы на сервере'],
  ] as const) {
    platform.control.answer('/api/likes', answer);
    await press(page, 'Не нравится');
    await expect(page.getByText(text)).toBeVisible();
    await expect(button(page, 'Не нравится')).toBeVisible();
  }
});

test('a bid is not rejected without a reason', async ({ signedPage: page, platform }) => {
  await page.goto('/bid/1');
  await press(page, 'Еще');
  await press(page, 'Отправить в срыв');
  await expect(button(page, /^Причина срыва/)).toBeVisible();
  await press(page, 'Отправить в срыв');
  await expect(page.getByText('Это поле должно быть заполнено')).toBeVisible();
  expect(platform.control.requests('/api/eav/bid/1', 'POST')).toEqual([]);
});
