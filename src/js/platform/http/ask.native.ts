/** A phone would wait for ever, and its `fetch` takes no time limit. */
const LONGEST_WAIT = 60_000;

export const ask: typeof fetch = (url, init) => {
  // A file takes as long as it takes.
  if (init?.body instanceof FormData) return fetch(url, init);
  const limit = AbortSignal.timeout(LONGEST_WAIT);
  const signal = init?.signal ? AbortSignal.any([init.signal, limit]) : limit;
  return fetch(url, { ...init, signal });
};
