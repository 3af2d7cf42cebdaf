// Times are taken inside the page, so the bench's own round trips are not counted.
import type { Locator, Page } from '@playwright/test';

export const SIGN_IN_FORM = '//input[@placeholder="Email"]';
export const FIRST_TAB = '//*[@role="tab"][@aria-selected="true"]';

/** When an element was added to the page, and when the first frame with it was drawn, by the page's clock. */
interface Seen {
  put: number;
  drawn: number;
}

/** A string, because the TypeScript loader adds helpers to functions, and the page does not have them. */
const watcher = (xpath: string) => `void (window.seen = new Promise((resolve) => {
  const observer = new MutationObserver(() => {
    if (!document.evaluate(${JSON.stringify(xpath)}, document, null, XPathResult.BOOLEAN_TYPE).booleanValue) return;
    observer.disconnect();
    const put = performance.now();
    requestAnimationFrame(() => setTimeout(() => resolve({ put, drawn: performance.now() })));
  });
  observer.observe(document, { childList: true, subtree: true });
}))`;

/** Opens the app and waits for the element. The page's clock starts with the navigation. */
export async function visit(page: Page, xpath: string): Promise<Seen> {
  await page.addInitScript(watcher(xpath));
  await page.goto('/', { waitUntil: 'commit' });
  return page.evaluate<Seen>('window.seen');
}

/** Presses a button and waits for the element. `after` is the time from the press until it is drawn. */
export async function pressUntil(pressed: Locator, xpath: string): Promise<Seen & { after: number }> {
  await pressed.page().evaluate(watcher(xpath));
  const started = await pressed.evaluate((element: HTMLElement) => {
    const now = performance.now();
    element.click();
    return now;
  });
  const seen = await pressed.page().evaluate<Seen>('window.seen');
  return { ...seen, after: seen.drawn - started };
}

/** The compressed kilobytes of all scripts that had arrived by this time, without those that were only prefetched. */
export const scriptBy = (page: Page, time: number) =>
  page.evaluate(
    (until) =>
      (performance.getEntriesByType('resource') as PerformanceResourceTiming[])
        .filter(({ initiatorType, responseEnd }) => initiatorType === 'script' && responseEnd <= until)
        .reduce((sum, { encodedBodySize }) => sum + encodedBodySize / 1024, 0),
    time,
  );
