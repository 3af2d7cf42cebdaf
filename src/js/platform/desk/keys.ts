const TYPED_IN = 'input, textarea, select, [contenteditable=true], [contenteditable=true] *, [role=slider]';

/** Whether nothing that has the focus has a use for the key. */
export const isForPage = (event: KeyboardEvent) =>
  !event.defaultPrevented &&
  !(event.altKey || event.ctrlKey || event.metaKey) &&
  !(event.target as Element).closest(TYPED_IN);
