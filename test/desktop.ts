import type { Locator, Page } from '@playwright/test';
import { button, expect } from './journey';

export const widget = (page: Page, name: string) => page.getByRole('region', { name, exact: true });

/** How many records the list behind a control finds. */
export async function foundBehind(page: Page, control: Locator | (() => Promise<void>)): Promise<number> {
  const answer = page.waitForResponse(
    (reply) => reply.url().endsWith('/search') && reply.request().postDataJSON().limit === 10,
  );
  await (typeof control === 'function' ? control() : control.tap());
  const { meta } = await (await answer).json();
  await page.getByTestId('back_button').filter({ visible: true }).tap();
  await expect(page.getByRole('tablist')).toBeVisible();
  return meta.filtered;
}

export async function desktopStands(page: Page) {
  await expect(button(page, 'Смотреть все').nth(2)).toBeVisible();
  await expect(page.getByRole('progressbar', { name: 'Загружается' })).toHaveCount(0);
}
