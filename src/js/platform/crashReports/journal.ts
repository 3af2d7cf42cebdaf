const LENGTH = 500;

/**
 * No outside service is connected to the app. What would go to one stays here, the newest last: for tests, and in a
 * browser for whoever looks into `__JOURNALS__`. It must never hold a token, a password or a phone number.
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
