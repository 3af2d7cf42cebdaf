import type { Page } from '@playwright/test';
import { type Measurement, PHONE } from './measure';

/** From a pressed link to the frame in which the first block can be read, the slide of the screen included. */
const openCard = (page: Page, id: number) =>
  page.evaluate(
    (deal) =>
      new Promise<number>((resolve) => {
        const started = performance.now();
        window.dispatchEvent(new CustomEvent('app-link', { detail: `agent://office/deal/${deal}` }));
        const card = {
          look() {
            const bar = [...document.querySelectorAll('[data-testid="card_detail_deal"]')].at(-1);
            const fields = bar?.nextElementSibling;
            const isSeen =
              bar?.textContent?.includes(`№ ${deal}`) &&
              fields?.textContent?.includes('Тип сделки') &&
              getComputedStyle(fields).opacity === '1';
            requestAnimationFrame(isSeen ? () => resolve(performance.now() - started) : card.look);
          },
        };
        card.look();
      }),
    id,
  );

async function openAndClose(page: Page, id: number) {
  const time = await openCard(page, id);
  await page.waitForTimeout(400);
  await page.getByTestId('back_button').last().tap();
  await page.getByTestId('card_detail_deal').waitFor({ state: 'detached' });
  return time;
}

const measurements: Measurement[] = [
  {
    name: 'From a link to a card that can be read',
    unit: 'ms',
    goal: 500,
    async take({ open }) {
      const { page, close } = await open({ signedIn: true, slowed: PHONE });
      await openAndClose(page, 1);
      const time = await openAndClose(page, 2);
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
      const openMany = async (count: number) => {
        // The first twenty have fields of their own type to wait for.
        for (let one = 0; one < count; one++) await openAndClose(page, 1 + (one % 20));
      };
      await openMany(5);
      const before = await memory();
      await openMany(50);
      const after = await memory();
      await close();
      return (100 * (after - before)) / before;
    },
  },
];

export default measurements;
