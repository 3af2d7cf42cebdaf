import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { type BuiltApp, type Measurement, median, openBench } from './measure';

const files = readdirSync(__dirname).filter((name) => name.endsWith('.bench.ts'));

/** A timeout, so that one hanging measurement does not block the rest. */
const inTime = <T>(work: Promise<T>) =>
  Promise.race([
    work,
    new Promise<never>((_, reject) => {
      setTimeout(reject, 180_000, new Error('It took more than three minutes')).unref();
    }),
  ]);

/** Single values vary by a third. Even with seven runs a difference under 15 % proves nothing. */
const RUNS = 7;

interface Choice {
  /** Only measurements are run whose name contains one of these texts. */
  only?: string[];
  /** The most runs of a measurement. */
  runs: number;
}

/** Takes each measurement of all apps in turn, so that the machine is in the same state for them. */
export async function runBench(apps: BuiltApp[], { only = [''], runs: most }: Choice) {
  const measurements = files.flatMap((file): Measurement[] => require(join(__dirname, file)).default);
  const benches = await Promise.all(apps.map(openBench));
  const width = Math.max(...measurements.map(({ name }) => name.length));
  const line = (name: string, cells: string[]) =>
    console.log(name.padEnd(width), ...cells.map((cell) => cell.padStart(12)));
  const isCompared = apps.length > 1;
  line('', [...apps.map(({ title }) => title), ...(isCompared ? ['share'] : []), 'goal']);
  const chosen = measurements.filter(({ name }) => only.some((part) => name.includes(part)));
  for (const { name, unit, goal, share, runs = RUNS, take, takeEarlier = take } of chosen) {
    const taken: number[][] = benches.map(() => []);
    let failure = '';
    for (let run = 0; run < Math.min(runs, most) && !failure; run++) {
      for (const [index, bench] of benches.entries()) {
        await inTime((index ? takeEarlier : take)(bench)).then(
          (value) => taken[index]!.push(value),
          (error: Error) => {
            failure = error.message.split('\n')[0] ?? 'failed';
          },
        );
      }
    }
    const show = (value: number) => `${value < 10 ? value.toFixed(1) : Math.round(value)} ${unit}`;
    const medians = taken.map((values) => (values.length ? median(values) : undefined));
    const [now, before] = medians;
    line(name, [
      ...medians.map((value) => (value === undefined ? '—' : show(value))),
      ...(isCompared ? [now && before ? (now / before).toFixed(2) : '—'] : []),
      share ? `share < ${share}` : goal === undefined ? '' : `< ${show(goal)}`,
    ]);
    if (failure) console.log(`  ${failure}`);
  }
  await Promise.all(benches.map(({ browser }) => browser.close()));
}
