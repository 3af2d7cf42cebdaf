const LENGTH = 500;

/**
 * No outside service is connected to the app. What would be sent to one is kept here, the newest last: for
 * tests and, in a browser's `__JOURNALS__`, for developers. It must never hold a token, a password or a phone
 * number.
 */
export function journal<T>(name: string) {
  const entries: T[] = [];
  const page = globalThis as { __JOURNALS__?: Record<string, unknown[]> };
  page.__JOURNALS__ = { ...page.__JOURNALS__, [name]: entries };
  return {
    entries: entries as readonly T[],
    write(entry: T) {
      if (entries.push(entry) > LENGTH) entries.shift();
    },
  };
}
