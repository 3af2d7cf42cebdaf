import { action, makeObservable, observable } from 'mobx';
import type { Chats } from '@/eav/navigation';
import { api_endpoint, NetworkService } from '@/services/network';
import { onSignOut } from '@/services/session';
import {
  ApplicationRouteNavigationService,
  type ConferenceList,
  type OpenedConference,
} from '@/services/signedIn';

interface Conference extends OpenedConference {
  id: number;
  title: string;
  type?: string;
  members?: { id: number }[];
}
type ConferenceRecord = Omit<Conference, 'isActiveConference'>;

const PAGE = { limit: 20, offset: 0 };
/** No conference has a screen yet that could be the open one. */
const read = (record: ConferenceRecord): Conference => ({ ...record, isActiveConference: false });

/** The first page of the user's conferences, so that a notification or a person's card can find theirs. */
export class ConferenceListService extends NetworkService implements ConferenceList, Chats {
  conferences: readonly Conference[] = [];
  private conferenceIdToOpen: number | undefined = undefined;

  private single = new NetworkService();
  private creation = new NetworkService();

  constructor() {
    super();
    makeObservable(this, { conferences: observable.ref, setConferences: action, clear: action });
  }

  async updateList(): Promise<void> {
    const { data } = await this.fetch<{ data: ConferenceRecord[] }>({
      url: `${api_endpoint}/conference`,
      params: PAGE,
    });
    this.setConferences(data.map(read));
    const conference = this.conferences.find(({ id }) => id === this.conferenceIdToOpen);
    this.conferenceIdToOpen = undefined;
    if (conference) ApplicationRouteNavigationService.handleOpenConference({ conference });
  }

  async getConference({
    id,
    getConferenceFromServerIfNotFound,
  }: Parameters<ConferenceList['getConference']>[0]) {
    const listed = this.conferences.find((conference) => conference.id === id);
    if (listed || !getConferenceFromServerIfNotFound) return listed;
    try {
      const { data } = await this.single.fetch<{ data: ConferenceRecord }>({
        url: `${api_endpoint}/conference/${id}`,
      });
      return read(data);
    } catch {
      return undefined;
    }
  }

  getUserConference({ userId }: { userId: number }) {
    return this.conferences.find(
      ({ type, members }) => type === 'dialog' && members?.some(({ id }) => id === userId),
    );
  }

  async createDialog({ userId, title }: { userId: number; title: string }) {
    const { data } = await this.creation.fetch<{ data: ConferenceRecord }>({
      url: `${api_endpoint}/conference`,
      method: 'POST',
      body: { user: [userId], title, type: 'dialog' },
    });
    const conference = read(data);
    this.setConferences([conference, ...this.conferences]);
    return conference;
  }

  setConferenceToOpen(id: number) {
    this.conferenceIdToOpen = id;
  }

  setConferences(conferences: readonly Conference[]) {
    this.conferences = conferences;
  }

  clear() {
    this.setConferences([]);
    this.conferenceIdToOpen = undefined;
  }
}

export const conferenceListService = new ConferenceListService();
onSignOut('conferences', () => conferenceListService.clear());
