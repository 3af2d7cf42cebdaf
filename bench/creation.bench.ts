import type { Page } from '@playwright/test';
import { button, openSection, press } from '../test/journey';
import { type Measurement, median } from './measure';

const OPENINGS = 5;

/** The time from the press until the sheet has opened completely and shows the input for the name. */
const timeToName = (page: Page) =>
  button(page, 'Создать').evaluate(async (plus: HTMLElement) => {
    const started = performance.now();
    plus.click();
    do await new Promise(requestAnimationFrame);
    while (
      !document.querySelector('[aria-label="Имя"]') ||
      document
        .querySelector('[role=dialog]')!
        .parentElement!.getAnimations()
        .some(({ playState }) => playState === 'running')
    );
    return performance.now() - started;
  });

const newContact: Measurement = {
  name: 'From "+" to the name of a new contact that can be typed',
  unit: 'ms',
  goal: 500,
  runs: 1,
  async take({ open }) {
    const { page, close } = await open({ signedIn: true });
    await openSection(page, 'Контакты');
    await page.getByRole('button', { name: 'Позвонить', exact: true }).first().waitFor();
    const times: number[] = [];
    for (let opening = 0; opening <= OPENINGS; opening++) {
      await page.waitForTimeout(600);
      times.push(await timeToName(page));
      await press(page, 'Отмена');
      await press(page, 'Выйти');
      await page.getByRole('dialog').first().waitFor({ state: 'detached' });
    }
    await close();
    // The first opening does not count, since it also loads the screen's script.
    return median(times.slice(1));
  },
};

export default [newContact];
