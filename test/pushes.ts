import type { Page } from '@playwright/test';
import type { ShownNotification } from '../src/js/platform/localNotifications/types';

/** An event of the phone, as the page hears it. */
export const tell = (page: Page, event: string, detail: unknown) =>
  page.evaluate((sent) => window.dispatchEvent(new CustomEvent(sent.event, sent)), { event, detail });

export const receivePush = (page: Page, message: object) => tell(page, 'push-message', message);

export const pressShown = (page: Page, { data }: Pick<ShownNotification, 'data'>) =>
  tell(page, 'notification-pressed', data);

/** What would lie in the phone's tray, and the count on the app's icon. */
export const trayOf = (page: Page) =>
  page.evaluate(() => ({ shown: window.pushChannel?.shown ?? [], badge: window.pushChannel?.badge ?? 0 }));

/** A hidden page is the app in the background. */
export const setVisibility = (page: Page, state: 'hidden' | 'visible') =>
  page.evaluate((value) => {
    Object.defineProperty(document, 'visibilityState', { value, configurable: true });
    document.dispatchEvent(new Event('visibilitychange'));
  }, state);
