import type { Page } from '@playwright/test';
import { openStory, press } from './journey';

export type TestedRecord = 'Заявка' | 'Сделка' | 'Контакт' | 'Оценка';

/** Opens the form of one record from the catalogue of the development environment. */
export async function openTestForm(page: Page, record: TestedRecord) {
  await openStory(page, 'TestCreationFormGenerator');
  await press(page, record);
}

/** Restarts the app and opens the form again, so that the values come from the platform. */
export async function reopenTestForm(page: Page, record: TestedRecord) {
  await page.reload();
  await openTestForm(page, record);
}

/** Moves the labels into the fields, or back above them. */
export const switchFamily = (page: Page) => page.getByRole('button', { name: 'Подписи внутри' }).tap();

export const save = (page: Page) => page.getByRole('button', { name: 'Сохранить' }).tap();
