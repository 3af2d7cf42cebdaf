/** A browser has Back and Escape. One entry of its history stands for "there is somewhere to go back to". */
export function listenToSystemBack(handleBack: () => boolean): () => void {
  const hold = () => history.pushState({ held: true }, '');
  const onBack = () => {
    if (handleBack()) hold();
    else history.back();
  };
  const onKey = (event: KeyboardEvent) => {
    if (event.key !== 'Escape' || event.isComposing) return;
    // Whoever takes the key for itself has said so by then.
    setTimeout(() => event.defaultPrevented || handleBack());
  };
  if (!history.state?.held) hold();
  addEventListener('popstate', onBack);
  // On its way down: a text field lets no key press out.
  addEventListener('keydown', onKey, true);
  return () => {
    removeEventListener('popstate', onBack);
    removeEventListener('keydown', onKey, true);
  };
}
