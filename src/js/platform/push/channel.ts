import type { ShownNotification } from './types';

/**
 * No push service reaches a page, and it has no tray of notifications. The local platform's stream delivers
 * here, and a test can stand in for both:
 *
 *   window.pushChannel = { token: 'a-phone' };                                   // before the app starts
 *   window.dispatchEvent(new CustomEvent('push-message', { detail: message }));  // one arrives
 *   window.dispatchEvent(new CustomEvent('notification-pressed', { detail: data }));
 *   window.pushChannel.shown, window.pushChannel.badge                           // what the app shows
 */
export interface PushChannel {
  token?: string;
  shown?: ShownNotification[];
  badge?: number;
}

declare global {
  interface Window {
    pushChannel?: PushChannel;
  }
}

export function pushChannel(): PushChannel {
  window.pushChannel ??= {};
  return window.pushChannel;
}

export function onChannelEvent<T>(name: string, listener: (detail: T) => void): () => void {
  const heard = (event: Event) => listener((event as CustomEvent<T>).detail);
  window.addEventListener(name, heard);
  return () => window.removeEventListener(name, heard);
}
