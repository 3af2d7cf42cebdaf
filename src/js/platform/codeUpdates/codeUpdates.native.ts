import {
  addUpdatesStateChangeListener,
  checkForUpdateAsync,
  fetchUpdateAsync,
  isEnabled,
  reloadAsync,
} from 'expo-updates';
import { appState } from '../appState';
import type { CodeUpdateListeners } from './types';

let pending = false;
let repeats = false;

async function fetchNewCode({ onStatus, onProgress }: CodeUpdateListeners) {
  onStatus('checkingForUpdate');
  if (!isEnabled || !(await checkForUpdateAsync()).isAvailable) return onStatus('upToDate');
  onStatus('downloadingPackage');
  const progress = addUpdatesStateChangeListener(({ context }) =>
    onProgress({ receivedBytes: context.downloadProgress, totalBytes: 1 }),
  );
  try {
    pending = (await fetchUpdateAsync()).isNew;
  } finally {
    progress.remove();
  }
  onStatus(pending ? 'updateInstalled' : 'upToDate');
}

/** New code that comes while the app is in use waits for the next start: a restart would lose typed text. */
function repeatOnResume() {
  if (repeats) return;
  repeats = true;
  appState.onActive(() => {
    if (!pending) fetchNewCode({ onStatus() {}, onProgress() {} }).catch(() => {});
  });
}

export const codeUpdates = {
  async sync(listeners: CodeUpdateListeners) {
    repeatOnResume();
    await fetchNewCode(listeners);
  },
  async restart() {
    if (pending) await reloadAsync();
    return pending;
  },
};
