import type { CodeUpdateListeners } from './types';

export const codeUpdates: {
  /** Brings the app's own code up to date and says how far it is. Rejects when that fails. */
  sync(listeners: CodeUpdateListeners): Promise<void>;
  /** Starts the new code; true when there was some to start. */
  restart(): Promise<boolean>;
};
