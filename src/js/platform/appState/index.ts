import { AppState } from 'react-native';

export type AppStatus = 'active' | 'inactive' | 'background';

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
  /** Reports each return from the background, where no push reaches a store. Returns a disposer. */
  onReturn(listener: () => void): () => void {
    let isAway = false;
    return appState.onChange((status) => {
      if (status === 'inactive') return;
      if (isAway && status === 'active') listener();
      isAway = status === 'background';
    });
  },
  /** Reports each return to the foreground. Returns a disposer. */
  onActive(listener: () => void): () => void {
    return appState.onChange((status) => {
      if (status === 'active') listener();
    });
  },
};
