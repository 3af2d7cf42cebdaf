import type { OpenedConference } from '@/services/signedIn';
import { port } from '@/utils/port';

/** The chats are in a later room: this port starts a dialog with a person. */
export interface Chats {
  /** The dialog with a person, if there is one. */
  getUserConference(person: { userId: number }): OpenedConference | undefined;
  /** Creates a dialog and puts it first in the list. */
  createDialog(person: { userId: number; title: string }): Promise<OpenedConference>;
}

export const chats = port<Chats>('chats');
