/** Neither a phone nor a browser gives up by itself. */
const LONGEST_WAIT = 60_000;

export const ask: typeof fetch = (url, init) => {
  // A file takes as long as it takes.
  if (init?.body instanceof FormData) return fetch(url, init);
  const limit = AbortSignal.timeout(LONGEST_WAIT);
  const signal = init?.signal ? AbortSignal.any([init.signal, limit]) : limit;
  return fetch(url, { ...init, signal });
};
