import type { Page } from '@playwright/test';
import { agent, expect, nestedControls, signIn, test } from './journey';

const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).filter({ visible: true });

test('a row is pressed by finger and by key, and none of its buttons stands inside another', async ({
  page,
}) => {
  await page.goto('/');
  await expect(page.getByRole('link', { name: 'политикой конфиденциальности' })).toBeVisible();
  await expect(nestedControls(page)).toHaveCount(0);
  await signIn(page, agent);
  await page.getByRole('tab', { name: 'Меню' }).tap();
  await button(page, 'Заявки').tap();
  const row = button(page, /Позвонить\s*Результат$/).first();
  await expect(row).toBeVisible();
  await expect(nestedControls(page)).toHaveCount(0);

  const card = page.getByTestId('card_detail_bid');
  await row.tap({ position: { x: 250, y: 20 } });
  await expect(card.getByText('Результаты контактов')).toBeVisible();
  await expect(nestedControls(page)).toHaveCount(0);
  await page.getByTestId('back_button').last().tap();
  await expect(card).toHaveCount(0);
  await row.press('Enter');
  await expect(card).toHaveCount(1);
});
