import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { desktopStands } from './desktop';
import { atRest, button, expect, goBack, openSection, press, pressEscape, test } from './journey';

const CHECKER = readFileSync(join(__dirname, '../node_modules/axe-core/axe.min.js'), 'utf8');

/** Runs in the page, where the checker was loaded before. */
async function complaints() {
  type Found = { id: string; nodes: { html: string }[] }[];
  type Report = { violations: Found; incomplete: Found };
  const { axe } = window as unknown as { axe: { run(options: object): Promise<Report> } };
  const { violations, incomplete } = await axe.run({
    resultTypes: ['violations', 'incomplete'],
    // The colours are those of the design.
    rules: { 'color-contrast': { enabled: false }, 'label-content-name-mismatch': { enabled: true } },
  });
  return [...violations, ...incomplete].flatMap(({ id, nodes }) => nodes.map(({ html }) => `${id}: ${html}`));
}

test.use({ desktop: 'whole' });

test('an outside checker finds nothing on the main screens that a screen reader would miss', async ({
  signedPage: page,
}) => {
  const check = async (screen: string) => {
    await page.evaluate(CHECKER);
    // In a narrow window the checker does not apply all of its rules.
    for (const width of [1280, 390]) {
      await page.setViewportSize({ width, height: 844 });
      await expect(page.getByRole('progressbar')).toHaveCount(0);
      await atRest(page);
      expect.soft(await page.evaluate(complaints), `${screen}, ${width} wide`).toEqual([]);
    }
  };
  await desktopStands(page);
  for (const tab of await page.getByRole('tablist').getByRole('tab').all()) {
    await tab.tap();
    await check((await tab.getAttribute('aria-label'))!);
  }
  await openSection(page, /^Объекты/);
  await check('the map');
  await goBack(page);
  await openSection(page, 'Заявки');
  await check('a list');
  await press(page, 'Фильтры');
  await check('its filter');
  await goBack(page);
  await press(page, /^Статус/);
  await check('a sheet');
  await pressEscape(page);
  await button(page, /Позвонить\s*Результат$/)
    .first()
    .tap({ position: { x: 250, y: 20 } });
  await expect(page.getByText('Результаты контактов')).toBeVisible();
  await check('a card');
  await goBack(page);
  await press(page, 'Создать');
  await check('a step');
});
