import type { Page } from '@playwright/test';
import { openCreations } from '../test/creation';
import { press } from '../test/journey';
import { type Measurement, median } from './measure';

const OPENINGS = 5;

/** From the press to the first frame in which the name's input stands still on the screen. */
const timeToName = (page: Page) =>
  page.evaluate(async () => {
    const buttons = [...document.querySelectorAll<HTMLElement>('[role=button]')];
    const started = performance.now();
    buttons.findLast(({ textContent }) => textContent === 'Контакты')!.click();
    for (let before: number | undefined; ; ) {
      await new Promise(requestAnimationFrame);
      const top = document.querySelector('[aria-label="Имя"]')?.getBoundingClientRect().top;
      if (top !== undefined && top < innerHeight / 2 && top === before) return performance.now() - started;
      before = top;
    }
  });

const newContact: Measurement = {
  name: 'From the press to the name of a new contact that can be typed, its init request included',
  unit: 'ms',
  goal: 500,
  runs: 1,
  async take({ open }) {
    const { page, close } = await open({ signedIn: true, environment: 'development' });
    await openCreations(page);
    await page.getByRole('button', { name: 'Документы', exact: true }).first().waitFor();
    const times: number[] = [];
    for (let opening = 0; opening <= OPENINGS; opening++) {
      await page.waitForTimeout(600);
      times.push(await timeToName(page));
      await press(page, 'Отмена');
      await press(page, 'Выйти');
      await page.getByRole('dialog').first().waitFor({ state: 'detached' });
    }
    await close();
    // The first opening loads the screen's script.
    return median(times.slice(1));
  },
};

export default [newContact];
