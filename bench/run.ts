import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { type Measurement, median, openBench } from './measure';

const files = readdirSync(__dirname).filter((name) => name.endsWith('.bench.ts'));

/** What waits for something that never comes must not keep the rest from being measured. */
const inTime = <T>(work: Promise<T>) =>
  Promise.race([
    work,
    new Promise<never>((_, reject) => {
      setTimeout(reject, 180_000, new Error('It took more than three minutes')).unref();
    }),
  ]);

/** Measures each built app in turn, row by row, so that both meet the same state of the machine. */
export async function runBench(dists: { title: string; dist: string }[], only = '') {
  const measurements = files.flatMap((file): Measurement[] => require(join(__dirname, file)).default);
  const benches = await Promise.all(dists.map(({ dist }) => openBench(dist)));
  const width = Math.max(...measurements.map(({ name }) => name.length));
  const line = (name: string, cells: string[]) =>
    console.log(name.padEnd(width), ...cells.map((cell) => cell.padStart(12)));
  line('', [...dists.map(({ title }) => title), 'goal']);
  for (const { name, unit, goal, runs = 5, take } of measurements.filter((one) => one.name.includes(only))) {
    const taken: number[][] = benches.map(() => []);
    let failure = '';
    for (let run = 0; run < runs && !failure; run++) {
      for (const [index, bench] of benches.entries()) {
        await inTime(take(bench)).then(
          (value) => taken[index]!.push(value),
          (error: Error) => {
            failure = error.message.split('\n')[0] ?? 'failed';
          },
        );
      }
    }
    const show = (value: number) => `${value < 10 ? value.toFixed(1) : Math.round(value)} ${unit}`;
    line(name, [
      ...taken.map((values) => (values.length ? show(median(values)) : '—')),
      goal === undefined ? '' : `< ${show(goal)}`,
    ]);
    if (failure) console.log(`  ${failure}`);
  }
  await Promise.all(benches.map(({ browser }) => browser.close()));
}
