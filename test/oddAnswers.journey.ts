import type { Page } from '@playwright/test';
import { ACCOUNTS } from '../local-platform/samples/accounts';
import { expect, goBack, press, signIn, standing, test } from './journey';
import { tell } from './pushes';

test.use({ account: ACCOUNTS.find(({ role }) => role === 'Head_company')! });

/** The same answer with a null before and after the items of each list. */
function withGaps(value: unknown): unknown {
  if (Array.isArray(value)) return [null, ...value.map(withGaps), null];
  if (typeof value !== 'object' || value === null) return value;
  return Object.fromEntries(Object.entries(value).map(([key, member]) => [key, withGaps(member)]));
}

/** Without the initials, which are shown until a photo is loaded. */
async function linesOf(page: Page) {
  const text = await page.locator('#root').innerText();
  return text.split('\n').filter((line) => line.trim().length > 2);
}

/** Waits until the texts on the screen have not changed for a while. */
async function settled(page: Page) {
  await standing(page);
  let lines: string[] = [];
  await expect(async () => {
    const before = lines;
    lines = await linesOf(page);
    expect([lines.length > 5, lines]).toEqual([true, before]);
  }).toPass({ intervals: [250] });
}

type Open = (page: Page) => Promise<unknown>;

const tab =
  (name: string): Open =>
  (page) =>
    page.getByRole('tab', { name }).tap();

const section =
  (name: string): Open =>
  async (page) => {
    await page.getByRole('tab', { name: 'Меню' }).tap();
    await press(page, new RegExp(`^${name}`));
  };

const card =
  (path: string): Open =>
  async (page) => {
    await tell(page, 'app-link', `agent://office${path}`);
    await expect(page.getByRole('tab', { name: 'Меню' })).toBeHidden();
  };

const tabs = ['Рабочий стол', 'Конференции', 'Задачи', 'Уведомления', 'Меню'].map(
  (name) => [name, tab(name)] as const,
);
const lists = [
  'Объекты',
  'Заявки',
  'Сделки',
  'Контакты',
  'Парсер',
  'Модерация',
  'Новостройки',
  'Избранное',
  'Новости',
].map((name) => [name, section(name)] as const);
const cards = [
  'object-realty',
  'bid',
  'deal',
  'contact',
  'user',
  'task',
  'contract',
  'mortgage-lead',
  'new-buildings',
  'external-object',
  'sma',
].map((alias) => [alias, card(`/${alias}/3`)] as const);
// A link works only after the session has started, so a list is opened first.
cards.unshift(['Заявки', section('Заявки')]);

for (const [kind, screens] of Object.entries({ tabs, lists, cards })) {
  test.describe(kind, () => {
    if (screens === tabs) test.use({ desktop: 'whole' });
    test('an empty place in every list of every answer takes nothing from a screen', async ({
      page,
      pageOf,
      account,
      faults,
    }) => {
      await page.route(/\/api\//, async (route) => {
        // The answer with the pushes never ends, so it is not changed.
        if (!/json/.test(route.request().headers().accept ?? '')) return route.fallback();
        const response = await route.fetch();
        const isJson = response.headers()['content-type']?.includes('json');
        await route.fulfill(isJson ? { response, json: withGaps(await response.json()) } : { response });
      });
      await page.goto('/');
      await signIn(page, account);
      const plain = await pageOf(account);
      for (const one of [page, plain]) await expect(one.getByRole('tab', { name: 'Меню' })).toBeVisible();

      for (const [name, open] of screens) {
        await test.step(name, async () => {
          await Promise.all([open(page), open(plain)]);
          await settled(plain);
          const missing = async () => {
            const [whole, shown] = await Promise.all([linesOf(plain), linesOf(page)]);
            return whole.filter((line) => !shown.includes(line));
          };
          await expect.poll(missing).toEqual([]);
          if (screens !== tabs) await Promise.all([goBack(page), goBack(plain)]);
        });
      }
      const told = /^An answer has empty places in its lists$| is left out: /;
      expect([faults.length > 0, faults.filter((fault) => !told.test(fault))]).toEqual([true, []]);
      faults.length = 0;
    });
  });
}
