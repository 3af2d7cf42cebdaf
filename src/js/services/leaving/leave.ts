import { finishTyping, isTyping } from '@/platform/keyboard';
import { wouldOthersLose } from '@/platform/unload';
import { askBeforeLeaving } from '@/services/dialogs';
import { isAnythingUnsaved, unsavedOf } from './unsaved';

/** The screens that are just being left, so that a second press does nothing. */
const beingLeft = new Set<string>();

/** Leaves a screen by `go`, after a question if something on it would be lost. */
export async function leave(componentId: string, go: () => void): Promise<void> {
  if (unsavedOf(componentId).length === 0) return go();
  if (beingLeft.has(componentId)) return;
  beingLeft.add(componentId);
  if (isTyping()) await finishTyping();
  beingLeft.delete(componentId);
  const unsaved = unsavedOf(componentId);
  // The screen has closed by itself meanwhile.
  if (unsaved.length === 0) return;
  if (unsaved.some((one) => one.holds())) void askBeforeLeaving(go, componentId);
  else go();
}

/** Leaves all screens at once, in all tabs of a browser, after a question if something on any of them would be lost. */
export async function leaveApp(go: () => void): Promise<void> {
  if (isTyping()) await finishTyping();
  if (isAnythingUnsaved() || (await wouldOthersLose())) void askBeforeLeaving(go);
  else go();
}
