/*
 * Measures how much script one typed key costs in large forms. Each measurement opens its form and
 * hands a field to `scriptPerKey`, which compares the browser's total script time before and after
 * 20 keys. The processor is slowed as `open` does by default, so the goal of 16 ms, about one
 * frame at 60 Hz, applies to a phone's speed.
 */
import { openTestForm } from '../test/testForm';
import type { BenchPage, Measurement } from './measure';

const KEYS = 20;

/** How many milliseconds the scripts run for one key. */
async function scriptPerKey({ page }: BenchPage, name: string, text: string) {
  const session = await page.context().newCDPSession(page);
  await session.send('Performance.enable');
  // `ScriptDuration` is a running total in seconds, so only the difference of two readings says
  // anything about the keys.
  const scriptTime = async () => {
    const { metrics } = await session.send('Performance.getMetrics');
    return metrics.find((metric) => metric.name === 'ScriptDuration')!.value * 1000;
  };
  const field = page.getByRole('textbox', { name, exact: true });
  // Filling with nothing also focuses the field, and `keyboard.type` below needs that focus. The
  // pause lets the scripts started by the clearing finish before the first reading.
  await field.fill('');
  await page.waitForTimeout(1500);
  const before = await scriptTime();
  // Short texts repeat: '12345' is typed four times to make 20 keys.
  for (let key = 0; key < KEYS; key++) await page.keyboard.type(text[key % text.length]!);
  return ((await scriptTime()) - before) / KEYS;
}

const inFormOf60 = (title: string, field: string, text: string): Measurement => ({
  name: `Script for one key in a form of 60 fields: ${title}`,
  unit: 'ms',
  goal: 16,
  runs: 3,
  async take({ open }) {
    const bench = await open({ signedIn: true, environment: 'development' });
    await openTestForm(bench.page, 'Сделка');
    await bench.page.getByRole('textbox', { name: field, exact: true }).waitFor();
    const time = await scriptPerKey(bench, field, text);
    await bench.close();
    return time;
  },
});

const onEditPage: Measurement = {
  name: 'Script for one key in the largest group of a contact’s edit page',
  unit: 'ms',
  goal: 16,
  runs: 3,
  async take({ open }) {
    const bench = await open({ signedIn: true });
    const { page } = bench;
    await page.goto('/contact/1');
    await page.getByRole('button', { name: 'Изменить' }).tap();
    await page.getByRole('button', { name: /^Регистрация.* \/ / }).tap();
    const time = await scriptPerKey(bench, 'Улица', 'Мясницкая ');
    await bench.close();
    return time;
  },
};

const measurements: Measurement[] = [
  inFormOf60('a text', 'Условия бронирования', 'торопится '),
  inFormOf60('an amount', 'Стоимость объекта', '12345'),
  onEditPage,
];

export default measurements;
