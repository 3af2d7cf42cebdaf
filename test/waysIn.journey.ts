import type { Page } from '@playwright/test';
import { agent, expect, goBack, press, pressEscape, signIn, test } from './journey';
import { pressShown, tell } from './pushes';

const pressPush = (page: Page, payload: object) =>
  pressShown(page, { data: { payload: JSON.stringify(payload) } });

const desktop = (page: Page) => page.getByRole('tab', { name: 'Рабочий стол' });

test('a link opens its record after signing in, with the terms of use read before', async ({ page }) => {
  await page.goto('/bid/15?utm_source=mail');
  await page.getByPlaceholder('Email').fill('someone@example.ru');
  await page.keyboard.press('Enter');
  await expect(page.getByPlaceholder('Пароль')).toBeFocused();
  await page.getByText('правилами использования приложения').press('Enter');
  await expect(page.getByRole('heading', { name: /^Пользовательское соглашение/ })).toBeVisible();
  await page.getByRole('button', { name: 'Закрыть' }).tap();
  await expect(page.getByPlaceholder('Email')).toHaveValue('someone@example.ru');
  await expect(page.getByRole('checkbox')).toBeChecked();

  await signIn(page, agent);
  await expect(page.getByTestId('card_detail_bid')).toContainText('№ 15');
  await expect(page).toHaveURL('/bid/15');
  await press(page, 'Назад');
  await expect(desktop(page)).toBeVisible();
  await expect(page).toHaveURL('/');

  await tell(page, 'app-link', 'agent://office/deal/3');
  await expect(page.getByText('№ 3').first()).toBeVisible();

  // The menu of one record must not lie over the card of another.
  await press(page, 'Еще');
  await expect(page.getByRole('dialog')).toBeVisible();
  await tell(page, 'app-link', 'agent://office/bid/15');
  await expect(page.getByTestId('card_detail_bid')).toContainText('№ 15');
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await press(page, 'Назад');

  // Back first closes the system's alert. It never opens the launch link again.
  await tell(page, 'app-link', 'agent://office/vacation/1');
  await expect(page.getByRole('alertdialog')).toBeVisible();
  await goBack(page);
  await expect(page.getByRole('alertdialog')).toHaveCount(0);
  await tell(page, 'app-link', 'agent://office/vacation/1');
  await expect(page.getByRole('alertdialog')).toBeVisible();
  await pressEscape(page);
  await expect(page.getByRole('alertdialog')).toHaveCount(0);
  await expect(page.getByText('№ 3').first()).toBeVisible();
  await expect(desktop(page)).toBeHidden();
  await expect(page).toHaveURL('/deal/3');
});

test('pressed notifications open what they are about on the selected tab', async ({
  signedPage: page,
  platform,
}) => {
  await page.getByRole('tab', { name: 'Задачи' }).tap();
  await pressPush(page, {
    context: { id: 7, facade_alias: 'comment', data: { primary_facade_alias: 'task', primary_facade_id: 4 } },
  });
  await expect(page.getByTestId('card_detail_task')).toBeVisible();
  await press(page, 'Назад');
  await expect(page.getByRole('tab', { name: 'Задачи', selected: true })).toBeVisible();

  for (const payload of [
    { context: { id: 12, facade_alias: 'communications' } },
    { conference: { id: [1] } },
  ]) {
    await pressPush(page, payload);
    await expect(desktop(page)).toBeHidden();
    await press(page, 'Назад');
    await expect(desktop(page)).toBeVisible();
  }

  // If the request for a chat has failed, the app must not say that the chat does not exist.
  platform.control.answer('/conference/999', 500);
  await pressPush(page, { conference: { id: [999] } });
  await expect(page.getByText('Проблемы на сервере')).toBeVisible();
  await pressPush(page, { conference: { id: [999] } });
  await expect(page.getByText('Данной конференции не существует')).toBeVisible();

  await pressShown(page, { data: { payload: '{' } });
  await expect(page.getByText('Неизвестное уведомление')).toBeVisible();
});

test('a record that the app has no section for opens on the site', async ({ signedPage: page, platform }) => {
  await pressPush(page, { context: { id: 3, facade_alias: 'survey' } });
  await expect(page.getByText('Данный раздел еще не готов. Открыть уведомление на сайте?')).toBeVisible();
  const site = page.waitForEvent('popup');
  await page.getByRole('button', { name: 'Открыть' }).tap();
  await (await site).waitForURL(`${platform.url}/survey/3`);
});
