/**
 * Opens an empty tab in a browser; null if the browser blocks it. With "noopener" the result would always be
 * null, so `opener` is cleared by hand.
 */
export function openTab(): Window | null {
  const tab = window.open('about:blank', '_blank');
  if (tab) tab.opener = null;
  return tab;
}
