import { port } from './port';

export interface SignOut {
  /** Signs out at once; the sign-out buttons call it. */
  Logout(): Promise<void>;
  /** Signs out after a refused request. Calls that come together share one sign-out. */
  debouncedLogout(): Promise<void>;
}

/** Lets the network layer and the navigation facade end a session without importing all of its parts. */
export const signOut = port<SignOut>('signOut');
