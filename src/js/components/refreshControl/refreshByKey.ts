/** F5 refreshes a list in use: the browser's own refresh would lose the place, and is left for where there is none. */
export function refreshByKey(list: Element, onRefresh: () => void) {
  const refresh = (event: KeyboardEvent) => {
    const { key, ctrlKey, shiftKey, altKey, metaKey } = event;
    if (key !== 'F5' || ctrlKey || shiftKey || altKey || metaKey) return;
    if (event.defaultPrevented || list.closest('[inert]')) return;
    event.preventDefault();
    onRefresh();
  };
  addEventListener('keydown', refresh, true);
  return () => removeEventListener('keydown', refresh, true);
}
