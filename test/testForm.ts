import type { Page } from '@playwright/test';
import { openStory, press } from './journey';

export type TestedRecord = 'Заявка' | 'Сделка' | 'Контакт' | 'Оценка';

/** The form of one record, out of the catalogue of the development environment. */
export async function openTestForm(page: Page, record: TestedRecord) {
  await openStory(page, 'TestCreationFormGenerator');
  await press(page, record);
}

/** Opens the form again after the app was restarted: what is shown comes from the platform. */
export async function reopenTestForm(page: Page, record: TestedRecord) {
  await page.reload();
  await openTestForm(page, record);
}

/** Puts the labels into the fields, or back above them. */
export const switchFamily = (page: Page) => page.getByRole('button', { name: 'Подписи внутри' }).tap();

export const save = (page: Page) => page.getByRole('button', { name: 'Сохранить' }).tap();
