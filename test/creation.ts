import type { Page } from '@playwright/test';
import { button, expect, press } from './journey';

/** The page of the development environment's catalogue that opens the creation of every application. */
export async function openCreations(page: Page) {
  await page.getByRole('tab', { name: 'Меню' }).tap();
  await press(page, 'Библиотека компонентов');
  await expect(button(page, '• Avatar')).toHaveCount(1);
  await page.getByRole('textbox', { name: 'Найти', exact: true }).fill('Creation');
  // The others go once typing has paused, and the entry moves to the top.
  await expect(button(page, '• Avatar')).toHaveCount(0);
  await press(page, '• Creation');
}
