/** Refreshes a visible list by F5. The browser's own refresh, which loses the place, is for other screens. */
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
