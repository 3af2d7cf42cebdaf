import { type Browser, chromium, type Page } from '@playwright/test';
import type { listen, RunningPlatform } from '../local-platform/listen';
import { ACCOUNTS } from '../local-platform/samples/accounts';

/** A revision to measure, with its web build and its own local platform. */
export interface BuiltApp {
  title: string;
  dist: string;
  listen: typeof listen;
}

/** `speed` in megabits a second, `latency` in milliseconds for a round trip. */
interface Network {
  speed: number;
  latency: number;
}

export const FAST: Network = { speed: 9, latency: 60 };
export const SLOW: Network = { speed: 1.6, latency: 150 };

interface PageOptions {
  signedIn?: boolean;
  /** Clears the browser's cache after the sign-in, as if the app was never loaded. */
  emptyCache?: boolean;
  slowed?: number;
  network?: Network;
  environment?: 'development';
}

export interface Bench {
  browser: Browser;
  /** Opens a new page. Unless told otherwise, the processor is as slow as that of a mid-range phone. */
  open(options?: PageOptions): Promise<BenchPage>;
}

export interface BenchPage {
  page: Page;
  platform: RunningPlatform;
  close(): Promise<void>;
}

/** Each `*.bench.ts` exports a list of these by default. */
export interface Measurement {
  name: string;
  unit: 'ms' | 'KB' | 'MB' | '%' | 'rows' | '×';
  /** The value that the measurement should stay under. */
  goal?: number;
  /** Or the share of the time at commit 4bf2f51 that it should stay under. */
  share?: number;
  /** The number of runs, of which the median counts. Seven by default. */
  runs?: number;
  take(bench: Bench): Promise<number>;
  /** Measures the earlier revision, if `share` compares with something other than `take`. */
  takeEarlier?(bench: Bench): Promise<number>;
}

export const PHONE = 4;

export async function openBench({ dist, listen }: BuiltApp): Promise<Bench> {
  const browser = await chromium.launch({
    executablePath: process.env.CHROMIUM,
    args: ['--disable-gpu', '--disable-background-networking', '--js-flags=--expose-gc'],
  });
  const open: Bench['open'] = async ({ signedIn, emptyCache, slowed = PHONE, network, environment } = {}) => {
    const platform = await listen({ now: new Date(), dist, environment });
    const context = await browser.newContext({
      viewport: { width: 390, height: 844 },
      isMobile: true,
      hasTouch: true,
      locale: 'ru-RU',
      timezoneId: 'Europe/Moscow',
      baseURL: platform.url,
    });
    const page = await context.newPage();
    if (signedIn) await signIn(page);
    const session = await context.newCDPSession(page);
    if (emptyCache) await session.send('Network.clearBrowserCache');
    if (network) {
      const { speed, latency } = network;
      const bytes = (speed * 1_000_000) / 8;
      await session.send('Network.enable');
      await session.send('Network.emulateNetworkConditions', {
        offline: false,
        latency,
        downloadThroughput: bytes,
        uploadThroughput: bytes,
      });
    }
    await session.send('Emulation.setCPUThrottlingRate', { rate: slowed });
    return {
      page,
      platform,
      async close() {
        await context.close();
        await platform.close();
      },
    };
  };
  return { browser, open };
}

/** A measurement that needs one page and nothing else. */
export const onPage =
  (options: PageOptions, take: (page: Page) => Promise<number>): Measurement['take'] =>
  async ({ open }) => {
    const { page, close } = await open(options);
    return take(page).finally(close);
  };

/** Returns the form's button. */
export async function fillSignInForm(page: Page) {
  const { email, password } = ACCOUNTS[0]!;
  await page.getByPlaceholder('Email').fill(email);
  await page.getByPlaceholder('Пароль').fill(password);
  return page.getByRole('button', { name: 'Войти' });
}

async function signIn(page: Page) {
  await page.goto('/');
  await (await fillSignInForm(page)).click();
  await page.getByRole('tablist').waitFor();
  // The app goes on loading after its first tab, which must not disturb the measurement.
  await page.waitForTimeout(4000);
}

export const median = (values: number[]) => [...values].sort((a, b) => a - b)[Math.floor(values.length / 2)]!;

/** The durations of all frames that the page draws during `meanwhile`. */
export async function frameTimes(page: Page, meanwhile: () => Promise<void>): Promise<number[]> {
  const counter = await page.evaluateHandle(() => {
    const frames = {
      times: [] as number[],
      last: performance.now(),
      isOn: true,
      count(now: number) {
        frames.times.push(now - frames.last);
        frames.last = now;
        if (frames.isOn) requestAnimationFrame(frames.count);
      },
    };
    requestAnimationFrame(frames.count);
    return frames;
  });
  await meanwhile();
  return counter.evaluate((frames) => {
    frames.isOn = false;
    return frames.times.slice(1);
  });
}
