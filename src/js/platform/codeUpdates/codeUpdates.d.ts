import type { CodeUpdateListeners } from './types';

export const codeUpdates: {
  /** Updates the app's own code, and reports the progress. Rejects when that fails. */
  sync(listeners: CodeUpdateListeners): Promise<void>;
  /** Starts the new code; true when there was some to start. */
  restart(): Promise<boolean>;
};
