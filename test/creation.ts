import type { Page } from '@playwright/test';
import { press } from './journey';

/** The page of the development environment's catalogue that opens the creation of every application. */
export async function openCreations(page: Page) {
  await page.getByRole('tab', { name: 'Меню' }).tap();
  await press(page, 'Библиотека компонентов');
  await page.getByRole('textbox', { name: 'Найти', exact: true }).fill('Creation');
  await press(page, '• Creation');
}
