import type { Page } from '@playwright/test';
import { ACCOUNTS } from '../local-platform/samples/accounts';
import { button, expect, openStory, pickStory, press, test } from './journey';

test.use({ environment: 'development', account: ACCOUNTS.find(({ role }) => role === 'Head_company')! });

async function openRecord(page: Page, alias: string) {
  await press(page, 'Параметры');
  await page.getByPlaceholder('alias').fill(alias);
  await press(page, 'Параметры');
  await expect(page.getByRole('button', { name: /^В избранн/ })).toBeVisible();
}

async function openCatalogue(page: Page) {
  await openStory(page, 'Record');
}

test('a record of any application is read, kept in mind and changed', async ({
  signedPage: page,
  platform,
}) => {
  await openCatalogue(page);
  for (const alias of ['contact', 'deal', 'task', 'user']) {
    await openRecord(page, alias);
    await press(page, 'В избранное');
    await press(page, 'Оценить');
    await press(page, 'Подписаться');
    for (const name of ['В избранном', 'Нравится', 'Вы подписаны'])
      await expect(button(page, name)).toBeVisible();
    await expect(page.getByText(/undefined|null|NaN|\[object/)).toHaveCount(0);
  }

  await openRecord(page, 'task');
  await page.getByPlaceholder('Название').fill('Показать квартиру на Мира');
  await press(page, 'Сохранить');
  await expect(page.getByText('Модель обновлена')).toBeVisible();
  await press(page, 'Назад');
  await expect(button(page, 'Параметры')).toHaveCount(0);
  await pickStory(page, 'Record');
  await openRecord(page, 'task');
  await expect(page.getByText('Показать квартиру на Мира').first()).toBeVisible();

  for (const [answer, text] of [
    [403, 'Нет доступа'],
    [404, 'Нет данных'],
    [500, 'Проблемы на сервере'],
  ] as const) {
    platform.control.answer('/api/likes', answer);
    await button(page, 'Нравится').or(button(page, 'Оценить')).tap();
    await expect(page.getByText(text)).toBeVisible();
    await expect(button(page, 'Нравится')).toBeVisible();
  }
});

test('a bid is rejected with a reason and taken back; its client is at hand', async ({
  signedPage: page,
}) => {
  await openCatalogue(page);
  await press(page, 'Действия');
  await press(page, 'Отправить в срыв');
  await press(page, 'Отправить в срыв');
  await expect(page.getByText('Это поле должно быть заполнено')).toBeVisible();
  await page.getByRole('button', { name: /^Причина срыва/ }).tap();
  await press(page, 'Клиент передумал');
  await press(page, 'Отправить в срыв');
  await expect(page.getByText('№ 1, Срыв')).toBeVisible();

  await press(page, 'Действия');
  await press(page, 'Вернуть из срыва');
  await expect(page.getByText('№ 1, Первый контакт')).toBeVisible();

  const client = page.getByText('Клиент', { exact: true }).locator('..').getByRole('button');
  await client.tap();
  await press(page, 'Копировать номер');
  await expect(page.getByText('Текст скопирован!')).toBeVisible();
});
