/*
 * Measures the app's start: the script sent, and the time to the sign-in form, the first tab and
 * the first list. Most entries combine `onPage`, which opens and closes the page, with `visit` or
 * `signIn`, which report times on the page's own clock. Entries with a `goal` have a fixed limit,
 * while those with a `share` are compared with an earlier revision.
 */
import type { Page } from '@playwright/test';
import { FIRST_TAB, pressUntil, SIGN_IN_FORM, scriptBy, visit } from './inPage';
import { FAST, fillSignInForm, type Measurement, onPage, SLOW } from './measure';

/** The least time in which a user types an address and a password, and finds a section in the menu. */
const TYPING = 2000;
const LOOKING = 1000;

/** The bids are counted, and the widgets for objects and deals have loaded, too. */
const FIRST_PAGE_FILLED = `//*[text()="Продавцы"][not(${['Мои объекты', 'Мои сделки']
  .map((title) => `//*[@aria-label="${title}"]//*[@role="progressbar"]`)
  .join(' | ')})]`;

/**
 * Returns both moments, because the script measurement needs the difference between them. They
 * share one clock as long as signing in does not load the page anew.
 */
async function signIn(page: Page) {
  const form = await visit(page, SIGN_IN_FORM);
  const submit = await fillSignInForm(page);
  // The pause stands for the typing, which `fill` does at once. What the app loads meanwhile is
  // ready at the press, as it would be for a user.
  await page.waitForTimeout(TYPING);
  return { form, tab: await pressUntil(submit, FIRST_TAB) };
}

/**
 * The page's clock starts with the navigation, so `drawn` is already the whole waiting time.
 */
const toForm = async (page: Page) => (await visit(page, SIGN_IN_FORM)).drawn;
const toFirstTab = async (page: Page) => (await visit(page, FIRST_TAB)).drawn;

/**
 * Signing in and opening the menu only prepare the page. The time runs from the press on the
 * section to the first row.
 */
async function toFirstList(page: Page) {
  await signIn(page);
  await page.getByRole('tab', { name: 'Меню' }).tap();
  const section = page.getByRole('button', { name: 'Заявки', exact: true });
  await section.waitFor();
  // Gives the app the time a user needs to find the section, in which it can load ahead.
  await page.waitForTimeout(LOOKING);
  return (await pressUntil(section, '//*[text()="Позвонить"]')).after;
}

/**
 * With `signedIn`, `open` has already loaded the app once at full network speed, so the visit
 * measured here finds a filled cache unless `emptyCache` clears it. The script sizes use `slowed:
 * 1`, since they are amounts and not times.
 */
const measurements: Measurement[] = [
  {
    name: 'Script to the sign-in form, as sent',
    unit: 'KB',
    goal: 240,
    runs: 1,
    take: onPage({ slowed: 1 }, async (page) => scriptBy(page, (await visit(page, SIGN_IN_FORM)).put)),
  },
  {
    name: 'More script to the first tab, as sent',
    unit: 'KB',
    goal: 145,
    runs: 1,
    take: onPage({ slowed: 1 }, async (page) => {
      const { form, tab } = await signIn(page);
      // Both values are totals since the navigation, so subtracting leaves what came after the
      // form: 380 KB less 240 KB gives 140.
      return (await scriptBy(page, tab.put)) - (await scriptBy(page, form.put));
    }),
  },
  { name: 'From the address to a usable sign-in form', unit: 'ms', goal: 2000, take: onPage({}, toForm) },
  {
    name: 'From a stored session to a usable desktop',
    unit: 'ms',
    goal: 3000,
    take: onPage({ signedIn: true }, toFirstTab),
  },
  {
    name: 'From a stored session to the first numbers of the desktop',
    unit: 'ms',
    goal: 3000,
    take: onPage({ signedIn: true }, async (page) => (await visit(page, '//*[text()="Продавцы"]')).drawn),
  },
  {
    name: '9 Mbit/s: sign-in form, first visit',
    unit: 'ms',
    share: 0.45,
    take: onPage({ network: FAST }, toForm),
  },
  {
    name: '1.6 Mbit/s: sign-in form, first visit',
    unit: 'ms',
    share: 0.28,
    take: onPage({ network: SLOW }, toForm),
  },
  {
    name: '9 Mbit/s: "Войти" to the first tab',
    unit: 'ms',
    share: 0.45,
    take: onPage({ network: FAST }, async (page) => (await signIn(page)).tab.after),
  },
  {
    name: '9 Mbit/s: stored session, empty cache',
    unit: 'ms',
    share: 0.35,
    take: onPage({ network: FAST, signedIn: true, emptyCache: true }, toFirstTab),
  },
  {
    name: '9 Mbit/s: stored session, second visit',
    unit: 'ms',
    share: 0.6,
    take: onPage({ network: FAST, signedIn: true }, toFirstTab),
  },
  {
    name: '9 Mbit/s: second visit, the first page filled (earlier: its first tab)',
    unit: 'ms',
    share: 1,
    take: onPage(
      { network: FAST, signedIn: true },
      async (page) => (await visit(page, FIRST_PAGE_FILLED)).drawn,
    ),
    takeEarlier: onPage({ network: FAST, signedIn: true }, toFirstTab),
  },
  {
    name: '9 Mbit/s: the first list of bids',
    unit: 'ms',
    share: 0.95,
    take: onPage({ network: FAST }, toFirstList),
  },
];

export default measurements;
