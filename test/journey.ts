import { test as base, expect, type Locator, type Page } from '@playwright/test';
import { listen, type RunningPlatform } from '../local-platform/listen';
import { ACCOUNTS, type Account } from '../local-platform/samples/accounts';
import { START, shiftClock } from './clock';
import { lendPhotos } from './photos';

export { expect };

interface Fixtures {
  /** "development" also has the catalogue of components. */
  environment: 'production' | 'development';
  /**
   * Every journey starts on the desktop. Its searches would use up forced answers and fill the log, and its
   * texts would match those of other screens. So it stays a skeleton unless a journey needs the widgets.
   */
  desktop: 'outlines' | 'whole';
  /** The difference between the journey's clocks and the machine's. */
  clockShift: number;
  platform: RunningPlatform;
  /** A page with a signed-in user on the desktop. */
  signedPage: Page;
  account: Account;
  /** Signs another user in, in a separate browser. */
  pageOf: (account: Account) => Promise<Page>;
  /** The reported faults. A journey that expects one removes it from the list. */
  faults: string[];
}

export const agent = ACCOUNTS[0]!;

export async function signIn(page: Page, { email, password }: Pick<Account, 'email' | 'password'>) {
  await page.getByPlaceholder('Email').fill(email);
  await page.getByPlaceholder('Пароль').fill(password);
  await page.getByRole('button', { name: 'Войти' }).click();
}

/** The visible buttons with this name. */
export const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).filter({ visible: true });

/**
 * Waits until no screen or sheet is opening or closing. Before that a name may find the button of a closing
 * screen, Back reaches that screen, and touches are ignored.
 */
export const standing = (page: Page) =>
  page.waitForFunction(() => !document.querySelector('[data-testid=navigating]'));

/** Acts on a screen at rest, and waits for the screen that this opens or closes. */
async function step(page: Page, act: () => Promise<unknown>) {
  await standing(page);
  await act();
  await standing(page);
}

export const tap = (control: Locator, position?: { x: number; y: number }) =>
  step(control.page(), () => control.tap({ position }));

/** Presses the first button with this name. */
export const press = (page: Page, name: string | RegExp) => tap(button(page, name).first());

export const goBack = (page: Page) => step(page, () => page.goBack());

export const pressEscape = (page: Page) => step(page, () => page.keyboard.press('Escape'));

export const input = (page: Page, name: string | RegExp) => page.getByRole('textbox', { name, exact: true });

export const heading = (page: Page, name: string | RegExp) =>
  page.getByRole('heading', { name, exact: true }).filter({ visible: true });

/** A visible text. If several screens contain it, the one on the first. */
export const seen = (page: Page, text: string | RegExp) =>
  page.getByText(text).filter({ visible: true }).first();

/** Presses the button of a step once for each of the given steps. */
export async function turn(page: Page, name: string | RegExp, ...titles: string[]) {
  for (const title of titles) {
    await press(page, name);
    await expect(heading(page, title)).toBeVisible();
  }
}

/** Opens a section of the menu from the root of any tab. */
export async function openSection(page: Page, name: string | RegExp) {
  await page.getByRole('tab', { name: 'Меню' }).tap();
  await press(page, name);
  await expect(page.getByRole('tablist')).toBeHidden();
}

/** Opens the creation of a record by the "+" above a section's list. */
export async function startCreation(page: Page, section: string | RegExp) {
  await openSection(page, section);
  await press(page, 'Создать');
}

/** Opens a story in the catalogue. One that is not listed is found only by its full name. */
export async function pickStory(page: Page, name: string) {
  await page.getByRole('textbox', { name: 'Найти', exact: true }).fill(name);
  await expect(button(page, /^• /)).toHaveCount(1);
  await press(page, `• ${name}`);
}

/** Opens a story of the catalogue from the root of any tab. */
export async function openStory(page: Page, name: string) {
  await page.getByRole('tab', { name: 'Меню' }).tap();
  await press(page, 'Библиотека компонентов');
  await pickStory(page, name);
}

/** Runs in the page before the app, also after a reload: passes on the faults that the app reports. */
function hearFaults() {
  type Entry = { error?: Error; domain?: string };
  const page = window as unknown as { onFault(text: string): void };
  let journals: { crashReports?: Entry[] } = {};
  Object.defineProperty(window, '__JOURNALS__', {
    get: () => journals,
    set(known: typeof journals) {
      journals = known;
      if (!known.crashReports) return;
      known.crashReports.push = function (entry) {
        if (entry.domain === 'Fault' || entry.domain === 'Error') page.onFault(String(entry.error?.message));
        return Array.prototype.push.call(this, entry);
      };
    },
  });
}

/** Runs in the page before the app: prevents the script of the desktop's widgets from loading. */
function holdBackWidgets() {
  const { append } = Element.prototype;
  const isHeld = (node: unknown) =>
    node instanceof HTMLScriptElement && node.src.includes('/DesktopContent-');
  HTMLHeadElement.prototype.append = function (...nodes) {
    append.apply(
      this,
      nodes.filter((node) => !isHeld(node)),
    );
  };
}

/** Each journey has its own platform, and fails on any uncaught error and any fault reported by the app. */
export const test = base.extend<Fixtures>({
  environment: ['production', { option: true }],
  account: [agent, { option: true }],
  desktop: ['outlines', { option: true }],
  // biome-ignore lint/correctness/noEmptyPattern: Playwright reads from the pattern what a fixture needs
  clockShift: async ({}, use) => {
    const shift = START - Date.now();
    const putBack = shiftClock(shift);
    await use(shift);
    putBack();
  },
  context: async ({ context, desktop, clockShift }, use) => {
    await context.addInitScript(shiftClock, clockShift);
    await context.addInitScript(lendPhotos);
    if (desktop === 'outlines') await context.addInitScript(holdBackWidgets);
    await use(context);
  },
  platform: async ({ environment, clockShift: _ }, use) => {
    const platform = await listen({ now: new Date(), dist: process.env.DIST ?? 'dist/web', environment });
    await use(platform);
    await platform.close();
  },
  baseURL: async ({ platform }, use) => use(platform.url),
  faults: [
    async ({ page }, use) => {
      const faults: string[] = [];
      await page.exposeFunction('onFault', (text: string) => void faults.push(text));
      await page.addInitScript(hearFaults);
      page.on('pageerror', (error) => faults.push(String(error.stack ?? error)));
      page.on('response', (reply) => {
        if (reply.status() === 501) faults.push(`${reply.request().method()} ${reply.url()}`);
      });
      await use(faults);
      expect(faults).toEqual([]);
    },
    { auto: true },
  ],
  signedPage: async ({ page, account }, use) => {
    await page.goto('/');
    await signIn(page, account);
    await expect(page.getByRole('tablist')).toBeVisible();
    await use(page);
  },
  pageOf: async ({ browser, platform, clockShift }, use) => {
    const pages: Page[] = [];
    await use(async (account) => {
      const page = await browser.newPage();
      pages.push(page);
      await page.addInitScript(shiftClock, clockShift);
      await page.goto(platform.url);
      await signIn(page, account);
      return page;
    });
    for (const page of pages) await page.close();
  },
});

/** The row around its button, which lies beneath the row's texts and other buttons. */
export const rowOf = (press: Locator) => press.locator('..');

/** Controls inside a button, which some screen readers cannot reach. */
export function nestedControls(page: Page) {
  const control = ':is(button, [role=button], [role=checkbox], [role=switch], [role=link])';
  return page.locator(`${control} ${control}`);
}

/** Sends single touch events, which the test browser's mouse does not. */
export async function finger(page: Page) {
  const session = await page.context().newCDPSession(page);
  return (type: `touch${'Start' | 'Move' | 'End' | 'Cancel'}`, ...touchPoints: { x: number; y: number }[]) =>
    session.send('Input.dispatchTouchEvent', { type, touchPoints });
}

/** Runs in the page: resolves once nothing has scrolled or been animated for ten frames. */
function stillness() {
  return new Promise<void>((resolve) => {
    let stillFrames = 0;
    const moved = () => {
      stillFrames = 0;
    };
    // Excludes spinners, and toasts, which are animated as long as they are visible.
    const isShort = ({ playState, effect }: Animation) =>
      playState === 'running' && Number(effect?.getComputedTiming().endTime) < 1000;
    const count = () => {
      if (document.getAnimations().some(isShort)) moved();
      if (++stillFrames < 10) return void requestAnimationFrame(count);
      document.removeEventListener('scroll', moved, true);
      resolve();
    };
    document.addEventListener('scroll', moved, true);
    count();
  });
}

/** Waits until nothing moves. Playwright does that itself only for its own taps. */
export async function atRest(page: Page) {
  await standing(page);
  await page.evaluate(stillness);
}

/** Moves a finger across the page. */
export async function flick(page: Page, x1: number, y1: number, x2: number, y2: number) {
  const send = await finger(page);
  await send('touchStart', { x: x1, y: y1 });
  for (let part = 0.1; part <= 1; part += 0.1) {
    await send('touchMove', { x: x1 + (x2 - x1) * part, y: y1 + (y2 - y1) * part });
    await page.waitForTimeout(16);
  }
  await send('touchEnd');
}

/** Moves a finger on a page at rest, and waits until the page stops: an earlier touch would only stop it. */
export async function drag(page: Page, x1: number, y1: number, x2: number, y2: number) {
  await atRest(page);
  await flick(page, x1, y1, x2, y2);
  await atRest(page);
}

/** Drags the mouse by this distance. */
export async function dragMouse(page: Page, x: number, y: number, dx: number, dy: number) {
  await atRest(page);
  await page.mouse.move(x, y);
  await page.mouse.down();
  await page.mouse.move(x + dx, y + dy, { steps: 10 });
  await page.mouse.up();
  await atRest(page);
}
