/** Cancels an open alert. Back does that first, since an alert lies above all screens. */
function cancelAlert(): boolean {
  const alert = [...document.querySelectorAll('dialog[open]')].at(-1);
  alert?.dispatchEvent(new Event('cancel'));
  return Boolean(alert);
}

/** React Native Web handles Space on buttons only, and no key on a link within a text. */
function pressByKey(event: KeyboardEvent) {
  const { key, target } = event;
  const pressed =
    key === ' '
      ? 'div:is([role=checkbox], [role=radio], [role=switch], [role=tab])'
      : key === 'Enter' && 'span[role=link]';
  if (!pressed || !(target instanceof HTMLElement) || !target.matches(pressed)) return;
  event.preventDefault();
  // Otherwise a pressable around the link would handle Enter too.
  if (key === 'Enter') event.stopPropagation();
  if (!event.repeat) target.click();
}

const STEPS: Partial<Record<string, number>> = { ArrowLeft: -1, ArrowRight: 1 };

/** Moves the focus to the tab beside, and from the last one to the first. */
function moveAlongTabs(event: KeyboardEvent) {
  const { key, target: tab } = event;
  const step = STEPS[key];
  if (!step || !(tab instanceof HTMLElement) || !tab.matches('[role=tab]')) return;
  const tabs = [...(tab.closest('[role=tablist]')?.querySelectorAll<HTMLElement>('[role=tab]') ?? [])];
  tabs.at((tabs.indexOf(tab) + step) % tabs.length)?.focus();
  event.preventDefault();
}

/** In a browser this is Back or Escape. An extra entry in its history lets the app handle Back itself. */
export function listenToSystemBack(handleBack: () => boolean): () => void {
  const hold = () => history.pushState({ ...history.state, held: true }, '');
  const onBack = () => {
    if (cancelAlert() || handleBack()) hold();
    else history.back();
  };
  const onKey = (event: KeyboardEvent) => {
    pressByKey(event);
    moveAlongTabs(event);
    if (event.key !== 'Escape' || event.isComposing) return;
    // By then any handler that wants the key has called `preventDefault`.
    setTimeout(() => event.defaultPrevented || handleBack());
  };
  if (!history.state?.held) hold();
  addEventListener('popstate', onBack);
  // In the capture phase: a text field stops key events from bubbling.
  addEventListener('keydown', onKey, true);
  return () => {
    removeEventListener('popstate', onBack);
    removeEventListener('keydown', onKey, true);
  };
}
