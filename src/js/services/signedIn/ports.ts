import type { PushMessage } from '@/platform/push';
import { port } from '@/utils/port';

export interface OpenedConference {
  isOpenOn(componentId: string): boolean;
}

export interface ConferenceList {
  readonly fetching: boolean;
  updateList(): unknown;
  /** Undefined when there is none; null when the platform could not be asked, which has been told. */
  getConference(query: {
    id: number;
    getConferenceFromServerIfNotFound: boolean;
  }): Promise<OpenedConference | null | undefined>;
  /** Opens the conference as soon as the list has it. */
  setConferenceToOpen(id: number): void;
}

interface Started {
  init(): unknown;
}

interface StartedAndStopped extends Started {
  clear(): void;
}

/** The long-lived services behind the tabs. They are in a room further right, so start-up fills this port. */
export interface TabServices {
  conferenceService: ConferenceList;
  communicationsService: StartedAndStopped;
  metaCommunicationsService: StartedAndStopped;
  taskService: Started;
  notificationService: Started;
}

export const tabServices = port<TabServices>('tabServices');

/** Hands a push that arrives in the foreground to the store that it concerns, or shows it. Never rejects. */
export const foregroundPushes = port<{ receive(message: PushMessage): Promise<void> }>('foregroundPushes');

export interface RecordAddress {
  alias: string;
  id: number | string;
}

/** Where a record that the app has no screen for is found in the platform's web interface. */
export interface RecordWebPages {
  /** Reads the record: it may name an address of its own. */
  getAddress(record: RecordAddress): Promise<string>;
}

export const recordWebPages = port<RecordWebPages>('recordWebPages');
