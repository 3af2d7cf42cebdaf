/*
 * Measures how long a bid's card takes to become readable, and how much the heap grows after 50
 * cards. Both measurements reach the list through `openBids` and then repeat `openAndClose`, which
 * takes the time inside the page and returns only when the card has left the DOM. Each round
 * therefore starts from the bare list.
 */
import type { Locator, Page } from '@playwright/test';
import { type Measurement, PHONE } from './measure';

/** The time from a press on a row until the card shows all these words. It may still be sliding in. */
const openCard = (row: Locator, alias: string, readable: string[]) =>
  row.evaluate(
    (pressed: HTMLElement, { testId, words }) =>
      new Promise<number>((resolve) => {
        const started = performance.now();
        pressed.click();
        const card = {
          look() {
            const fields = document.querySelector(`[data-testid="${testId}"]`)?.nextElementSibling;
            // Every word must be present and the opacity exactly 1, so a card that is still fading
            // in does not count. A missing card makes `fields` undefined, and the next frame looks
            // again.
            const isSeen =
              fields &&
              words.every((word) => fields.textContent.includes(word)) &&
              getComputedStyle(fields).opacity === '1';
            // After success one more frame passes before the clock is read, so the frame that
            // shows the words is part of the time.
            requestAnimationFrame(isSeen ? () => resolve(performance.now() - started) : card.look);
          },
        };
        card.look();
      }),
    { testId: `card_detail_${alias}`, words: readable },
  );

async function openAndClose(page: Page, place: number) {
  const row = page.getByRole('button', { name: /Позвонить\s*Результат$/ }).nth(place);
  // One of the words belongs to a relation field, which takes longest to draw.
  const time = await openCard(row, 'bid', ['Результаты контактов', 'Продавец']);
  // The slide animation has to end first: only then does Back close the card.
  await page.waitForTimeout(400);
  await page.getByTestId('back_button').last().tap();
  await page.getByTestId('card_detail_bid').waitFor({ state: 'detached' });
  return time;
}

async function openBids(page: Page) {
  await page.getByRole('tab', { name: 'Меню' }).tap();
  await page.getByRole('button', { name: 'Заявки', exact: true }).tap();
  await page.getByRole('button', { name: 'Позвонить', exact: true }).first().waitFor();
  await page.waitForTimeout(1000);
}

const measurements: Measurement[] = [
  {
    name: 'From the press on a row to a card that can be read',
    unit: 'ms',
    goal: 500,
    async take({ open }) {
      const { page, close } = await open({ signedIn: true, slowed: PHONE });
      await openBids(page);
      await openAndClose(page, 0);
      // Only the second opening counts. What the app loads or builds once falls into the first.
      const time = await openAndClose(page, 1);
      await close();
      return time;
    },
  },
  {
    name: '50 cards opened and closed: more memory',
    unit: '%',
    goal: 10,
    runs: 1,
    async take({ open }) {
      const { page, close } = await open({ signedIn: true, slowed: 1 });
      const session = await page.context().newCDPSession(page);
      const memory = async () => {
        await page.waitForTimeout(1000);
        await session.send('HeapProfiler.collectGarbage');
        return (await session.send('Runtime.getHeapUsage')).usedSize;
      };
      await openBids(page);
      const openMany = async (count: number) => {
        // The rows 0, 1, 2 take turns, so the growth does not depend on a single bid.
        for (let one = 0; one < count; one++) await openAndClose(page, one % 3);
      };
      // Five cards fill the caches before the first reading. Otherwise their one-time cost would
      // look like growth.
      await openMany(5);
      const before = await memory();
      await openMany(50);
      const after = await memory();
      await close();
      // The growth in percent: 40 MB before and 42 MB after give 5.
      return (100 * (after - before)) / before;
    },
  },
];

export default measurements;
