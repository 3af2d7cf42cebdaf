import type { PushMessage } from '@/platform/push';
import { port } from '@/utils/port';

export interface OpenedConference {
  isOpenOn(componentId: string): boolean;
}

export interface ConferenceList {
  readonly fetching: boolean;
  updateList(): unknown;
  /** Undefined if there is none; null if the request has failed, which the user has already been told. */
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

/** The services behind the tabs. They are in a room further right, so start-up fills this port. */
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

/** Finds the page of the platform's web interface for a record that the app cannot show. */
export interface RecordWebPages {
  /** Reads the record, which may name an address of its own. */
  getAddress(record: RecordAddress): Promise<string>;
}

export const recordWebPages = port<RecordWebPages>('recordWebPages');
