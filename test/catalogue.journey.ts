import type { Page } from '@playwright/test';
import { expect, test } from './journey';

test.use({ environment: 'development' });

const back = (page: Page) => page.getByRole('button', { name: 'Назад' }).first().tap();

async function openStory(page: Page, name: string) {
  await page.getByRole('textbox', { name: 'Найти', exact: true }).fill(name);
  await expect(page.getByRole('button', { name: /^• / })).toHaveCount(1);
  await page.getByRole('button', { name: `• ${name}` }).tap();
  await expect(page.getByRole('heading', { name })).toBeVisible();
}

test('a developer finds a component, tries it and changes it', async ({ signedPage: page, platform }) => {
  await page.getByRole('tab', { name: 'Меню' }).tap();
  await page.getByRole('button', { name: 'Библиотека компонентов' }).tap();
  await expect(page.getByRole('heading', { name: 'ZemlarBook' })).toBeVisible();

  await openStory(page, 'TelegramTabs');
  await page.getByRole('button', { name: 'Последняя' }).tap();
  await expect(page.getByRole('tab', { name: 'Моя компания' })).toBeInViewport();
  await expect(page.getByText('Выбрано: Моя компания')).toBeVisible();
  await page.getByRole('button', { name: 'Параметры' }).tap();
  await page.getByPlaceholder('count').fill('7');
  await page.getByRole('button', { name: 'Параметры' }).tap();
  await expect(page.getByRole('tab', { name: 'Заявки 7' })).toBeAttached();
  await back(page);

  // The photo is asked for in the name of the signed-in person; the initials stand in until there is one.
  platform.control.answer('/api/upload/650', 500);
  await openStory(page, 'Avatar');
  const initials = page.getByText('СМ', { exact: true }).filter({ visible: true });
  await expect(initials).toHaveCount(4);
  await page.getByRole('button', { name: 'Параметры' }).tap();
  await page.getByPlaceholder('url').fill(`${platform.url}/api/upload/651`);
  await expect(initials).toHaveCount(0);
  expect(platform.control.requests('/api/upload/651')).toMatchObject([
    { query: { preset: 'avatar' }, status: 200 },
  ]);
  await back(page);

  await openStory(page, 'TopBar');
  await page.getByRole('button', { name: 'Найти' }).tap();
  await expect(page.getByPlaceholder('Найти заявку')).toBeFocused();
  await expect(page.getByRole('heading', { name: 'Заявки' })).toHaveCount(0);
  await page.keyboard.press('Escape');
  await expect(page.getByRole('heading', { name: 'Заявки' })).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(page.getByRole('heading', { name: 'ZemlarBook' })).toBeVisible();
});
