export type UrlParams = Record<string, unknown>;

/** Texts go as they are, anything else as its JSON; a parameter without a value is left out. */
export function createUrlWithParams(url: string, params: UrlParams = {}): string {
  const address = new URL(url);
  for (const [key, value] of Object.entries(params)) {
    if (value !== undefined)
      address.searchParams.append(key, typeof value === 'string' ? value : JSON.stringify(value));
  }
  return address.toString();
}
