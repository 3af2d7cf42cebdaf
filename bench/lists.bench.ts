/*
 * Loads about 1,000 bids and measures how well the list copes: rows kept in the page, slow frames,
 * frame time beside a plain list, and memory. `takeAll` does everything in one page, in a fixed
 * order: the plain list first as a yardstick, then the bids, then two more rounds for the memory.
 * `of` hands each measurement its part of that single result.
 */
import type { CDPSession, Page } from '@playwright/test';
import type { RunningPlatform } from '../local-platform/listen';
import { flick } from '../test/journey';
import { type Bench, frameTimes, type Measurement, PHONE } from './measure';

const FLINGS = 12;
/** The number of pages to load, with ten bids each. The samples have a few more. */
const PAGES = 100;

interface Taken {
  /**
   * Rows present in the DOM after loading, not the bids that were loaded.
   */
  rows: number;
  slowFrames: number;
  /**
   * A ratio of mean frame times: 24 ms for bids and 20 ms for the plain list give 1.2.
   */
  besidePlainList: number;
  /**
   * Growth in percent between two equal rounds, never below 0.
   */
  addedMemory: number;
}

const scrollTo = (page: Page, place: 'start' | 'end') =>
  page.evaluate((to) => {
    // The list has no mark of its own, so it is recognised by its style and by at least 200 pixels
    // of hidden content. Several screens can match at once, and the last visible one is taken.
    const lists = [...document.querySelectorAll('div')].filter(
      (one) => getComputedStyle(one).overflowY === 'auto' && one.scrollHeight > one.clientHeight + 200,
    );
    const list = lists.findLast((one) => getComputedStyle(one).visibility === 'visible')!;
    list.scrollTop = to === 'end' ? list.scrollHeight : 0;
  }, place);

/** The durations of all frames while a finger flings the list down. */
async function fling(page: Page): Promise<number[]> {
  // A mouse left on the list would hover over every row.
  await page.mouse.move(1, 1);
  // Every fling starts at the top, so the plain list and the bids are measured over the same
  // gestures.
  await scrollTo(page, 'start');
  await page.waitForTimeout(500);
  return frameTimes(page, async () => {
    for (let one = 0; one < FLINGS; one++) {
      await flick(page, 200, 700, 200, 200);
      await page.waitForTimeout(250);
    }
  });
}

async function memory(session: CDPSession): Promise<number> {
  // Without a collection first, garbage that is merely waiting to be freed would count as used.
  await session.send('HeapProfiler.collectGarbage');
  const { usedSize } = await session.send('Runtime.getHeapUsage');
  return usedSize;
}

async function loadAll(page: Page, platform: RunningPlatform) {
  // Only answers with status 200 count, so requests that failed or are still open do not end the
  // loading early.
  const arrived = () =>
    platform.control.requests('/bid/search').filter(({ status }) => status === 200).length;
  // The end moves down with each page that arrives, so the scroll is repeated until 100 answers
  // are in.
  while (arrived() < PAGES) {
    await scrollTo(page, 'end');
    await page.waitForTimeout(50);
  }
}

const mean = (times: number[]) => times.reduce((sum, time) => sum + time, 0) / times.length;

async function takeAll({ open }: Bench): Promise<Taken> {
  const { page, platform, close } = await open({ signedIn: true, slowed: 1, environment: 'development' });
  const session = await page.context().newCDPSession(page);
  const slow = (rate: number) => session.send('Emulation.setCPUThrottlingRate', { rate });
  const press = (name: string) => page.getByRole('button', { name, exact: true }).tap();

  await page.getByRole('tab', { name: 'Меню' }).tap();
  await press('Библиотека компонентов');
  await page.getByRole('textbox', { name: 'Найти', exact: true }).fill('PlainList');
  await press('• PlainList');
  await page.getByText('Позвонить', { exact: true }).filter({ visible: true }).first().waitFor();
  // Only the flings run at the phone's speed. Navigation and loading go back to full speed, which
  // shortens the run without touching the frame times.
  await slow(PHONE);
  const plain = await fling(page);
  await slow(1);
  await page.goto('/');

  await page.getByRole('tab', { name: 'Меню' }).tap();
  await press('Заявки');
  await page.getByText('Позвонить', { exact: true }).filter({ visible: true }).first().waitFor();
  await loadAll(page, platform);
  const rows = await page.getByRole('button', { name: 'Позвонить', exact: true }).count();
  await slow(PHONE);
  const times = await fling(page);
  await slow(1);
  // One round flings, visits both ends and returns to the top. The heap is thus read at the same
  // place each time.
  const there = async () => {
    await fling(page);
    await scrollTo(page, 'end');
    await scrollTo(page, 'start');
    await page.waitForTimeout(300);
    return memory(session);
  };
  // The array is evaluated from left to right, so the second round starts after the first has
  // ended. The first also absorbs what is only built once.
  const [before, after] = [await there(), await there()];
  await close();
  return {
    rows,
    slowFrames: (100 * times.filter((time) => time > 33.4).length) / times.length,
    besidePlainList: mean(times) / mean(plain),
    addedMemory: Math.max(0, (100 * (after - before)) / before),
  };
}

/** All measurements come from the same long scroll. */
const taken = new WeakMap<Bench, Promise<Taken>>();
const of = (name: keyof Taken) => async (bench: Bench) => {
  // Storing the promise, not the result, keeps the four measurements from starting a scroll of
  // their own on the same bench.
  if (!taken.has(bench)) taken.set(bench, takeAll(bench));
  return (await taken.get(bench)!)[name];
};

const measurements: Measurement[] = [
  { name: 'Bids in the page after 1,000 were scrolled', unit: 'rows', goal: 30, runs: 1, take: of('rows') },
  { name: 'Bids flung: frames over 33 ms', unit: '%', goal: 5, runs: 1, take: of('slowFrames') },
  {
    name: 'Bids flung: frame time beside a plain list',
    unit: '×',
    goal: 1.3,
    runs: 1,
    take: of('besidePlainList'),
  },
  {
    name: 'Bids scrolled again: more memory',
    unit: '%',
    goal: 10,
    runs: 1,
    take: of('addedMemory'),
  },
];

export default measurements;
