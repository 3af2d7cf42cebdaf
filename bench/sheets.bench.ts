/*
 * Measures how soon a sheet comes into view after a press, once at a phone's speed and once at
 * full speed. The sheet is opened three times from the component library, and only the last time
 * is returned, so loading its script does not count.
 */
import type { Page } from '@playwright/test';
import { type Measurement, PHONE } from './measure';

/** The time from the press until 40 points of the sheet can be seen. */
const timeToSheet = (page: Page, name: string) =>
  page.evaluate(async (title) => {
    // The buttons are collected before the clock starts, so the search through the page is not
    // part of the time.
    const buttons = [...document.querySelectorAll<HTMLElement>('[role=button]')];
    const started = performance.now();
    buttons.find(({ textContent }) => textContent === title)!.click();
    for (let isSeen = false; !isSeen; ) {
      await new Promise(requestAnimationFrame);
      const panel = document.querySelector('[role=dialog]')?.getBoundingClientRect();
      // With a window 844 pixels high, the panel's top has to be above 804. The height check
      // leaves out a panel that has no layout yet.
      isSeen = !!panel && panel.height > 0 && panel.top < innerHeight - 40;
    }
    // The position was read before its frame was painted, so one more frame is waited for.
    await new Promise(requestAnimationFrame);
    return performance.now() - started;
  }, name);

const sheetSeen = (speed: string, slowed: number, goal: number): Measurement => ({
  name: `From the press to a sheet that was loaded before, ${speed}`,
  unit: 'ms',
  goal,
  async take({ open }) {
    const { page, close } = await open({ signedIn: true, slowed, environment: 'development' });
    await page.getByRole('tab', { name: 'Меню' }).tap();
    await page.getByRole('button', { name: 'Библиотека компонентов' }).tap();
    await page.getByRole('textbox', { name: 'Найти', exact: true }).fill('Sheets');
    await page.getByRole('button', { name: '• Sheets', exact: true }).tap();
    await page.getByRole('button', { name: 'ActionSheet', exact: true }).waitFor();
    let time = 0;
    for (let opening = 0; opening < 3; opening++) {
      time = await timeToSheet(page, 'ActionSheet');
      // The pauses let the sheet finish sliding in and out. Otherwise the next press could find
      // the old dialog still in view.
      await page.waitForTimeout(600);
      await page.keyboard.press('Escape');
      await page.waitForTimeout(600);
    }
    await close();
    return time;
  },
});

export default [sheetSeen('slowed', PHONE, 200), sheetSeen('at full speed', 1, 100)];
