/** A browser has Back and Escape. One entry of its history stands for "there is somewhere to go back to". */
export function listenToSystemBack(handleBack: () => boolean): () => void {
  const hold = () => history.pushState({ held: true }, '');
  const onBack = () => {
    if (handleBack()) hold();
    else history.back();
  };
  const onKey = (event: KeyboardEvent) => {
    if (event.key === 'Escape' && !event.defaultPrevented) handleBack();
  };
  if (!history.state?.held) hold();
  addEventListener('popstate', onBack);
  addEventListener('keydown', onKey);
  return () => {
    removeEventListener('popstate', onBack);
    removeEventListener('keydown', onKey);
  };
}
