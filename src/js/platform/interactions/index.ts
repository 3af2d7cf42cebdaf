/**
 * Animations that must stay smooth (a sliding screen, an opening sheet) register here; heavy work that can wait runs
 * when the last of them is over.
 */
let running = 0;
const waiting = new Set<() => void>();

function settle() {
  if (running > 0) return;
  const due = [...waiting];
  waiting.clear();
  for (const callback of due) callback();
}

/** Call the result when the animation is over. */
export function beginInteraction(): () => void {
  running++;
  let over = false;
  return () => {
    if (over) return;
    over = true;
    running--;
    setTimeout(settle);
  };
}

/** Runs the callback once nothing moves, never within the caller's own turn. The result cancels it. */
export function afterInteractions(callback: () => void): () => void {
  waiting.add(callback);
  setTimeout(settle);
  return () => void waiting.delete(callback);
}
