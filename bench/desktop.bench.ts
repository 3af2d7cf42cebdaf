/*
 * Measures the desktop's charts: the time until a line is drawn after a visit with a stored
 * session, and the smoothness while a finger moves along the chart. The second measurement first
 * waits for the loading to end and for the tooltip to appear, so neither falls into the counted
 * frames.
 */
import { finger } from '../test/journey';
import { visit } from './inPage';
import { frameTimes, type Measurement, onPage } from './measure';

const LINE = '//*[@data-testid="chart_line"]';
const STEPS = 240;

const measurements: Measurement[] = [
  {
    name: 'From a stored session to the last chart of the desktop',
    unit: 'ms',
    take: onPage({ signedIn: true }, async (page) => (await visit(page, LINE)).drawn),
  },
  {
    name: 'A finger along the turnover line: frames over 33 ms',
    unit: '%',
    goal: 5,
    runs: 3,
    take: onPage({ signedIn: true }, async (page) => {
      // The locator is resolved anew while it waits, so this ends when no progress bar is left,
      // not just the first one.
      await page.getByRole('progressbar', { name: 'Загружается' }).first().waitFor({ state: 'detached' });
      const chart = page.getByTestId('chart_touch');
      await chart.scrollIntoViewIfNeeded();
      const y = (await chart.boundingBox())!.y + 150;
      const touch = await finger(page);
      await touch('touchStart', { x: 30, y });
      await page.getByTestId('chart_tooltip').waitFor();
      const times = await frameTimes(page, async () => {
        // The finger goes there and back twice. Each touch waits for its frame.
        for (let step = 1; step <= STEPS; step++)
          await touch('touchMove', { x: 170 - 140 * Math.cos((4 * Math.PI * step) / STEPS), y });
      });
      return (100 * times.filter((time) => time > 33.4).length) / times.length;
    }),
  },
];

export default measurements;
