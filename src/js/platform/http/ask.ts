/** The time limit of a request: neither a phone nor a browser has one. */
const LONGEST_WAIT = 60_000;

export const ask: typeof fetch = (url, init) => {
  // Older browsers cannot join signals.
  const either = new AbortController();
  if (init?.signal?.aborted) either.abort();
  for (const signal of [init?.signal, AbortSignal.timeout(LONGEST_WAIT)])
    signal?.addEventListener('abort', () => either.abort());
  return fetch(url, { ...init, signal: either.signal });
};
