import { AppState } from 'react-native';
import { whenReachable } from '../http';

export type AppStatus = 'active' | 'inactive' | 'background';

/** Whoever was away for less than a minute has not let the device sleep. */
const NAP = 60_000;

const known = (state: string): AppStatus =>
  state === 'background' || state === 'inactive' ? state : 'active';

export const appState = {
  /** Whether the app is in the foreground; in a browser, whether its page is the visible one. */
  get current(): AppStatus {
    return known(AppState.currentState);
  },
  /** Reports every change. Returns a disposer. */
  onChange(listener: (status: AppStatus) => void): () => void {
    const subscription = AppState.addEventListener('change', (state) => listener(known(state)));
    return () => subscription?.remove();
  },
  /**
   * Reports each return from the background, where no push reaches a store. A device that has slept is in use again
   * before its network is: then the report waits, since requests would fail at once. Returns a disposer.
   */
  onReturn(listener: () => void): () => void {
    let awaySince: number | undefined;
    let longReturns = 0;
    const end = appState.onChange((status) => {
      if (status === 'inactive') return;
      const time = status === 'active' && awaySince !== undefined ? Date.now() - awaySince : undefined;
      awaySince = status === 'background' ? Date.now() : undefined;
      if (time === undefined) return;
      if (time < NAP) return listener();
      // Of several returns within one wait only the last counts.
      const mine = ++longReturns;
      void whenReachable().then(() => mine === longReturns && listener());
    });
    return () => {
      longReturns = 0;
      end();
    };
  },
  /** Reports each return to the foreground. Returns a disposer. */
  onActive(listener: () => void): () => void {
    return appState.onChange((status) => {
      if (status === 'active') listener();
    });
  },
};
