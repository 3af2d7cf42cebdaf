import type { Locator, Page } from '@playwright/test';
import { button, expect, standing, tap } from './journey';

export const widget = (page: Page, name: string) => page.getByRole('region', { name, exact: true });

/** Searches of the hidden tabs for chats and tasks, which may come at any time. */
export const OF_HIDDEN_TABS = /communications|task/;

/** The number of records in the list that a control opens. */
export async function foundBehind(page: Page, control: Locator | (() => Promise<void>)): Promise<number> {
  await standing(page);
  const asked = page.waitForRequest(
    (request) =>
      request.url().endsWith('/search') &&
      !OF_HIDDEN_TABS.test(request.url()) &&
      request.postDataJSON().limit === 10,
  );
  await (typeof control === 'function' ? control() : control.tap());
  const { meta } = await (await (await asked).response())!.json();
  await tap(page.getByTestId('back_button').filter({ visible: true }));
  await expect(page.getByRole('tablist')).toBeVisible();
  return meta.filtered;
}

export async function desktopStands(page: Page) {
  await expect(button(page, 'Смотреть все').nth(2)).toBeVisible();
  await expect(page.getByRole('progressbar', { name: 'Загружается' })).toHaveCount(0);
}
