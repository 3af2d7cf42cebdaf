import { Keyboard } from 'react-native';
import { isTyping } from '@/platform/keyboard';
import { askBeforeUnload } from '@/platform/unload';

/** Something that a person has typed or picked, and that nobody has stored yet. */
export interface Unsaved {
  /** The screen that it goes with. Without one it outlives its screens, and only the whole app can lose it. */
  componentId?: string;
  /** Whether there is anything now: what a form was filled with when it opened does not count. */
  holds(): boolean;
}

const watched = new Set<Unsaved>();

export const unsavedOf = (componentId: string) =>
  [...watched].filter((one) => one.componentId === componentId);

/** Whether anything on a screen could be lost with it. */
export const isWatched = (componentId: string) => unsavedOf(componentId).length > 0;

export const isAnythingUnsaved = () => [...watched].some((one) => one.holds());

function wouldLose() {
  // The last text reaches its field when the input is left; here nothing can be waited for.
  if (isTyping()) Keyboard.dismiss();
  return isAnythingUnsaved();
}

let stopAsking = () => {};

/** Lets everything that would lose it ask first. Returns a disposer. */
export function watchUnsaved(unsaved: Unsaved): () => void {
  // A browser keeps no page for its Back button that listens to being left.
  if (watched.size === 0) stopAsking = askBeforeUnload(wouldLose);
  watched.add(unsaved);
  return () => {
    watched.delete(unsaved);
    if (watched.size === 0) stopAsking();
  };
}
