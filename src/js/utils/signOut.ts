import { port } from './port';

export interface SignOut {
  /** What the sign-out buttons call. */
  Logout(): Promise<void>;
  /** What a refused request calls: triggers that come together share one sign-out. */
  debouncedLogout(): Promise<void>;
}

/** The network layer and the navigation facade end a session without knowing all that belongs to it. */
export const signOut = port<SignOut>('signOut');
