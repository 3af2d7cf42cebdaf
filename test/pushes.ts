import type { Page } from '@playwright/test';
import type { ShownNotification } from '../src/js/platform/localNotifications/types';

/** Sends an event of the phone to the page. */
export const tell = (page: Page, event: string, detail: unknown) =>
  page.evaluate((sent) => window.dispatchEvent(new CustomEvent(sent.event, sent)), { event, detail });

export const receivePush = (page: Page, message: object) => tell(page, 'push-message', message);

export const pressShown = (page: Page, { data }: Pick<ShownNotification, 'data'>) =>
  tell(page, 'notification-pressed', data);

/** The notifications that a phone would have in its tray, and the number on the app's icon. */
export const trayOf = (page: Page) =>
  page.evaluate(() => ({ shown: window.pushChannel?.shown ?? [], badge: window.pushChannel?.badge ?? 0 }));

/** A hidden page is the app in the background. */
export const setVisibility = (page: Page, state: 'hidden' | 'visible') =>
  page.evaluate((value) => {
    Object.defineProperty(document, 'visibilityState', { value, configurable: true });
    document.dispatchEvent(new Event('visibilitychange'));
  }, state);
