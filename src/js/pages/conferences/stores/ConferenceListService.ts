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
  /** The data of the push, so that a press on the notification opens the same as one on the push. */
  data?: Record<string, string>;
}

export const myConference = (record: ConferenceRecord) =>
  new MyConference(mainUserStore.mainUser ?? new User({}), record);

/** The user's conferences. Each has only one object, so all its screens get the messages pushed for it. */
export class ConferenceListService implements ConferenceList, Chats {
  conferences: readonly MyConference[] = [];
  conferenceIdToOpen: number | undefined = undefined;
  /** The screen on which the user has asked for `conferenceIdToOpen`. */
  private screenToOpenOn: typeof navigationTree.inUse;
  private runningRequests = 0;
  /** All conferences by id: those listed, those opened from a search, and those from before a refresh. */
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

  /** Loads what has changed while the app was in the background. Pages lack the system's conferences. */
  async catchUp() {
    if (this.paginationHelper.page === 0) return;
    const system = this.systemConferences().map(async ({ id }) => this.take(await fetchConference(id)));
    await Promise.allSettled([this.loader.renew(), ...system]);
  }

  /** Null if it is unknown whether the conference exists. The user has been told of the failure. */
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
        // An open conference loads its messages itself.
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

  /** Creates the dialog with a person found by a search. */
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

  /** Returns the object of a found conference. It is added to the list when a message for it arrives. */
  addConferenceFromSearch(conference: MyConference) {
    return this.remember(conference);
  }

  addConferencesToBot(conferences: readonly MyConference[]) {
    this.setConferences([...this.conferences, ...conferences]);
  }

  /** A new message moves the other conferences, so a page may repeat some of the page before. */
  setConferences(conferences: readonly MyConference[]) {
    this.conferences = [...new Set(conferences)];
  }

  setConferenceToOpen(id: number | undefined) {
    this.conferenceIdToOpen = id;
    this.screenToOpenOn = navigationTree.currentStack?.top;
  }

  /** Rejects if the message cannot be read. */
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
    // Another screen may lie above the conference: then the user does not see the message.
    const top = navigationTree.currentStack?.top;
    if (top && conference.isOpenOn(top.id)) return;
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
    // As at the start: it is not known yet whether the next user has conferences.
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

  /** A first page replaces the conferences in `replaced`. Those added during the request stay. */
  private takePage(records: ConferenceRecord[], replaced?: ReadonlySet<MyConference>) {
    const page = readEach('A conference', records, (record) => this.take(record));
    if (!replaced) return this.addConferencesToBot(page);
    const added = this.conferences.filter((one) => !replaced.has(one) && !page.includes(one));
    this.setConferences([...this.systemConferences(), ...added, ...page]);
  }

  /** The system's conferences. Their records date from the session's start: they must not undo changes. */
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
