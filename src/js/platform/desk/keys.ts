const TYPED_IN = 'input, textarea, select, [contenteditable=true], [contenteditable=true] *, [role=slider]';

/** Whether the page may use the key, because the focused element does not. */
export const isForPage = (event: KeyboardEvent) =>
  !event.defaultPrevented &&
  !(event.altKey || event.ctrlKey || event.metaKey) &&
  !(event.target as Element).closest(TYPED_IN);
