import type { Locator, Page } from '@playwright/test';
import { button, expect, standing, tap } from './journey';

export const widget = (page: Page, name: string) => page.getByRole('region', { name, exact: true });

/** The tabs of chats and tasks search too, in their own time. */
export const OF_HIDDEN_TABS = /communications|task/;

/** How many records the list behind a control finds. */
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
