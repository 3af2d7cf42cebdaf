import { Keyboard } from 'react-native';
import { isTyping } from '@/platform/keyboard';
import { askBeforeUnload } from '@/platform/unload';

/** Something that the user has typed or picked, and that is not saved yet. */
export interface Unsaved {
  /** The screen that holds the input. Absent if the input is kept until the app is left. */
  componentId?: string;
  /** Whether there is unsaved input now. The values with which a form has opened do not count. */
  holds(): boolean;
}

const watched = new Set<Unsaved>();

export const unsavedOf = (componentId: string) =>
  [...watched].filter((one) => one.componentId === componentId);

/** Whether a screen may hold unsaved input. */
export const isWatched = (componentId: string) => unsavedOf(componentId).length > 0;

export const isAnythingUnsaved = () => [...watched].some((one) => one.holds());

function wouldLose() {
  // The last text reaches its field on blur. The answer is needed at once, so `finishTyping` is no option.
  if (isTyping()) Keyboard.dismiss();
  return isAnythingUnsaved();
}

let stopAsking = () => {};

/** While this is watched, the app asks before the input is lost. Returns a disposer. */
export function watchUnsaved(unsaved: Unsaved): () => void {
  // Only while needed: a browser does not keep a page that listens to `beforeunload` for its Back button.
  if (watched.size === 0) stopAsking = askBeforeUnload(wouldLose);
  watched.add(unsaved);
  return () => {
    watched.delete(unsaved);
    if (watched.size === 0) stopAsking();
  };
}
