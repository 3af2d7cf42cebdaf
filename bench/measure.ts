import { type Browser, chromium, type Page } from '@playwright/test';
import { listen, type RunningPlatform } from '../local-platform/listen';
import { ACCOUNTS } from '../local-platform/samples/accounts';

export interface Bench {
  browser: Browser;
  /** The built app that is measured. */
  dist: string;
  /** A page of its own, with the processor slowed as a mid-range phone would be. */
  open(options?: { signedIn?: boolean; slowed?: number; environment?: 'development' }): Promise<BenchPage>;
}

export interface BenchPage {
  page: Page;
  platform: RunningPlatform;
  close(): Promise<void>;
}

/** Files `*.bench.ts` give these as their default export. */
export interface Measurement {
  name: string;
  unit: 'ms' | 'KB' | 'MB' | '%' | 'rows' | '×';
  /** What it should stay under. */
  goal?: number;
  /** How often it is taken; the median counts. */
  runs?: number;
  take(bench: Bench): Promise<number>;
}

export const PHONE = 4;

export async function openBench(dist: string): Promise<Bench> {
  const browser = await chromium.launch({
    executablePath: process.env.CHROMIUM,
    args: ['--disable-gpu', '--disable-background-networking', '--js-flags=--expose-gc'],
  });
  const open: Bench['open'] = async ({ signedIn, slowed = PHONE, environment } = {}) => {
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
  return { browser, dist, open };
}

async function signIn(page: Page) {
  const { email, password } = ACCOUNTS[0]!;
  await page.goto('/');
  await page.getByPlaceholder('Email').fill(email);
  await page.getByPlaceholder('Пароль').fill(password);
  await page.getByRole('button', { name: 'Войти' }).click();
  await page.getByRole('tablist').waitFor();
}

export const median = (values: number[]) => [...values].sort((a, b) => a - b)[Math.floor(values.length / 2)]!;
