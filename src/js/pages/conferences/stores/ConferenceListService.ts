import { action, makeObservable, observable, reaction, runInAction } from 'mobx';
import type { Chats } from '@/eav/navigation';
import { PageLoader, type PageRequest, PaginationHelper, readPage } from '@/eav/requests';
import { UnreadableReplyError } from '@/platform/http';
import { navigationTree } from '@/platform/navigation';
import { readEach } from '@/services/answers';
import { asFetchError, tellFailure } from '@/services/network';
import { RemoteNotificationService } from '@/services/notifications';
import { onSignOut } from '@/services/session';
import { ApplicationRouteNavigationService, type ConferenceList } from '@/services/signedIn';
import { localNotifyService } from '@/services/toasts';
import { initializeDataStore } from '@/stores/initializeData';
import { mainUserStore } from '@/stores/mainUser';
import { User } from '@/stores/user';
import { MyConference } from './MyConference';
import { ObservableMessage } from './ObservableMessage';
import type { ConferenceRecord, MessageRecord } from './records';
import { createConference, fetchConference, fetchConferenceMessages, fetchConferences } from './requests';

const PAGE = 20;

interface PushedMessage {
  message: MessageRecord;
  /** The push's own data: a press on the notification leads where the push would. */
  data?: Record<string, string>;
}

export const myConference = (record: ConferenceRecord) =>
  new MyConference(mainUserStore.mainUser ?? new User({}), record);

/** The user's conferences. Each is one object, however it came: whoever shows it sees every message pushed for it. */
export class ConferenceListService implements ConferenceList, Chats {
  conferences: readonly MyConference[] = [];
  conferenceIdToOpen: number | undefined = undefined;
  /** Where it was asked for. */
  private screenToOpenOn: typeof navigationTree.inUse;
  private runningRequests = 0;
  /** All conferences by id: listed, opened from a search, or left behind by a refresh. */
  private known = new Map<number, MyConference>();
  private paginationHelper = new PaginationHelper({
    pageSize: PAGE,
    handlerNewItems: (page) => this.loadPage(page),
  });
  private loader = new PageLoader(this.paginationHelper, 'Не удалось загрузить конференции');

  constructor() {
    makeObservable<this, 'runningRequests' | 'countRunning'>(this, {
      conferences: observable.ref,
      conferenceIdToOpen: observable,
      runningRequests: observable,
      setConferences: action,
      setConferenceToOpen: action,
      countRunning: action,
      clear: action,
    });
    reaction(
      () => (this.fetching ? undefined : this.listed(this.conferenceIdToOpen)),
      (conference) => {
        if (!conference) return;
        const { screenToOpenOn } = this;
        this.setConferenceToOpen(undefined);
        ApplicationRouteNavigationService.openOrTell(screenToOpenOn, () =>
          ApplicationRouteNavigationService.handleOpenConference({ conference }),
        );
      },
    );
  }

  get fetching() {
    return this.runningRequests > 0;
  }

  get refreshing() {
    return this.paginationHelper.refreshing;
  }

  get nextPageLoading() {
    return this.paginationHelper.nextPageLoading;
  }

  get hasFailed() {
    return this.loader.hasFailed;
  }

  readonly updateList = this.loader.refresh;
  readonly nextPage = this.loader.nextPage;
  readonly retry = this.loader.retry;

  /** Takes in what has come while the app was away. The system's conferences are in no page. */
  async catchUp() {
    if (this.paginationHelper.page === 0) return;
    const system = this.systemConferences().map(async ({ id }) => this.take(await fetchConference(id)));
    await Promise.allSettled([this.loader.renew(), ...system]);
  }

  /** Null where a failure, which is told, leaves open whether there is such a conference. */
  async getConference({
    id,
    getConferenceFromServerIfNotFound = false,
  }: {
    id: number;
    getConferenceFromServerIfNotFound?: boolean;
  }) {
    const listed = this.listed(id);
    if (listed || !getConferenceFromServerIfNotFound) return listed;
    void localNotifyService.showInfo('Идет поиск конференции');
    try {
      return await this.fetchConferenceById(id);
    } catch (failure) {
      tellFailure(failure);
      const { no_data, no_access } = asFetchError(failure);
      return no_data || no_access ? undefined : null;
    }
  }

  fetchConferenceById(id: number): Promise<MyConference> {
    return this.whileFetching(async () => {
      const record = await fetchConference(id);
      const { messages } = await fetchConferenceMessages(id);
      return runInAction(() => {
        const conference = this.take(record);
        conference.setCounted(messages);
        // An open one loads its own.
        if (!conference.isActiveConference) conference.setNewestMessages(messages, conference.serverMessages);
        return this.listed(id) ?? this.addConference(conference);
      });
    });
  }

  getUserConference({ userId }: { userId: number }) {
    return this.conferences.find(
      ({ type, members }) => type === 'dialog' && members.some(({ id }) => id === userId),
    );
  }

  /** Makes the dialog with a person whom a search has found. */
  createConference({ id, title }: MyConference) {
    return this.createDialog({ userId: id, title: title || 'Диалог' });
  }

  async createDialog({ userId, title }: { userId: number; title: string }) {
    const record = await createConference({ user: [userId], title, type: 'dialog' });
    if (!record) throw new UnreadableReplyError();
    return this.addConference(this.take(record));
  }

  addConference(conference: MyConference) {
    const first = this.remember(conference);
    this.setConferences([first, ...this.conferences]);
    return first;
  }

  /** Gives the one object of a found conference. It enters the list when a message is pushed for it. */
  addConferenceFromSearch(conference: MyConference) {
    return this.remember(conference);
  }

  addConferencesToBot(conferences: readonly MyConference[]) {
    this.setConferences([...this.conferences, ...conferences]);
  }

  /** A new message moves the others on, so a page may repeat what the one before held. */
  setConferences(conferences: readonly MyConference[]) {
    this.conferences = [...new Set(conferences)];
  }

  setConferenceToOpen(id: number | undefined) {
    this.conferenceIdToOpen = id;
    this.screenToOpenOn = navigationTree.currentStack?.top;
  }

  /** Rejects when the message cannot be read. */
  async onNewMessageReceived({ conference_id: id, ...pushed }: PushedMessage & { conference_id: number }) {
    const conference = await this.getConference({ id, getConferenceFromServerIfNotFound: true });
    if (conference) await this.handleNewMessageReceived({ conference, ...pushed });
  }

  async handleNewMessageReceived({
    conference,
    message,
    data,
  }: PushedMessage & { conference: MyConference }) {
    const fio = message.author?.fio;
    conference.addMessageFromOutside(new ObservableMessage({ serverMessage: message }), 'start');
    if (conference.isActiveConference) return;
    await RemoteNotificationService.showDefaultNotification({
      title: fio ? `Новое сообщение от ${fio}` : 'Новое сообщение',
      body: message.message.text ?? undefined,
      data,
    });
  }

  /** For sign-out, after which pending requests never settle. */
  clear() {
    this.conferences = [];
    this.known.clear();
    this.conferenceIdToOpen = undefined;
    this.runningRequests = 0;
    this.loader.reset();
    // As at the start: only an answer can say that the next user has no conferences.
    this.paginationHelper.setRefreshing(true);
  }

  private loadPage(page: PageRequest) {
    const before = new Set(this.conferences);
    return this.whileFetching(async () => {
      const { data } = await readPage(page, async (step) => ({ data: await fetchConferences(step) }));
      if (page.isCurrent()) runInAction(() => this.takePage(data, page.offset === 0 ? before : undefined));
      return { newItemCount: data.length, data };
    });
  }

  /** A first page replaces `replaced`; what was put first while it was pending stays. */
  private takePage(records: ConferenceRecord[], replaced?: ReadonlySet<MyConference>) {
    const page = readEach('A conference', records, (record) => this.take(record));
    if (!replaced) return this.addConferencesToBot(page);
    const added = this.conferences.filter((one) => !replaced.has(one) && !page.includes(one));
    this.setConferences([...this.systemConferences(), ...added, ...page]);
  }

  /** The system's conferences. Their records are as old as the session and must not undo what has happened since. */
  private systemConferences() {
    const records = initializeDataStore.data?.authUser?.system_conferences as ConferenceRecord[] | undefined;
    return readEach(
      'A system conference',
      records,
      (record) => this.known.get(record.id) ?? this.take(record),
    );
  }

  private take(record: ConferenceRecord) {
    const known = this.known.get(record.id);
    known?.setUpdatedConference(record);
    return known ?? this.remember(myConference(record));
  }

  private remember(conference: MyConference) {
    const one = this.known.get(conference.id) ?? conference;
    this.known.set(one.id, one);
    return one;
  }

  private listed(id: number | undefined) {
    return this.conferences.find((conference) => conference.id === id);
  }

  private whileFetching<T>(work: () => Promise<T>) {
    this.countRunning(1);
    return work().finally(() => this.countRunning(-1));
  }

  private countRunning(by: number) {
    this.runningRequests += by;
  }
}

export const conferenceListService = new ConferenceListService();
export const useConferenceListService = () => conferenceListService;
onSignOut('conferences', () => conferenceListService.clear());
