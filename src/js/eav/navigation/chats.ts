import type { OpenedConference } from '@/services/signedIn';
import { port } from '@/utils/port';

/** Starts a dialog with a person. The chats are in a room further right, so start-up fills this port. */
export interface Chats {
  /** The dialog with a person, if there is one. */
  getUserConference(person: { userId: number }): OpenedConference | undefined;
  /** Creates a dialog and puts it first in the list. */
  createDialog(person: { userId: number; title: string }): Promise<OpenedConference>;
}

export const chats = port<Chats>('chats');
