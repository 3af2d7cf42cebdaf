import type { NotLoadedError } from './screens';
import type { ComponentEvent } from './types';

type Listener<E> = (event: E) => void;

function channel<E = void>() {
  const listeners = new Set<Listener<E>>();
  return {
    /** Returns a disposer. */
    listen(listener: Listener<E>): () => void {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
    emit(event: E) {
      for (const listener of [...listeners]) listener(event);
    },
  };
}

/** What the framework reports, each event exactly once. */
export const navigationEvents = {
  launched: channel(),
  appeared: channel<ComponentEvent>(),
  disappeared: channel<ComponentEvent>(),
  /** A button of the system that belongs to a screen: its hardware back. */
  buttonPressed: channel<{ componentId: string; buttonId: 'back' }>(),
  /** A screen that the user has opened could not be loaded. */
  notLoaded: channel<NotLoadedError>(),
  tabSelected: channel<{ tabId: string }>(),
};
