/**
 * An empty page beside this one in a browser, or null where it allows none. With "noopener" it would not say so:
 * `opener` is cleared by hand.
 */
export function openTab(): Window | null {
  const tab = window.open('about:blank', '_blank');
  if (tab) tab.opener = null;
  return tab;
}
