import { action, makeObservable, observable, reaction } from 'mobx';
import type { WrittenMessage } from '@/components/chatInput';
import { appState } from '@/platform/appState';
import { leave } from '@/services/leaving';
import { refusalText, tellFailure } from '@/services/network';
import { localNotifyService } from '@/services/toasts';
import {
  conferenceListService,
  editMessage,
  type MyConference,
  ObservableMessage,
  readMessages,
} from '../stores';
import { CounterStore } from './CounterStore';
import { deliver } from './deliver';
import { MessagePages } from './MessagePages';

/** A message that comes into view within this time never shows the indicator. */
const UNSEEN_DELAY = 200;

/** One screen of a conference: what it loads, marks as read, sends and edits. */
export class ConferencePageModel {
  /** A person found by search is replaced by their dialog with the first message. */
  conference: MyConference;
  pages: MessagePages;
  /** The message that is being edited. */
  focusedMessage: ObservableMessage | undefined = undefined;
  /** Resolves when the last correction has been answered. */
  private corrected: Promise<unknown> | undefined = undefined;
  readonly counterUnreadMessageStore = new CounterStore({ count: 0, delay: UNSEEN_DELAY });
  /** What to call when the screen closes; present while it is open. */
  private ends: (() => void)[] | undefined;

  constructor(
    conference: MyConference,
    private componentId: string,
    private list = conferenceListService,
  ) {
    this.conference = conference;
    this.pages = new MessagePages(conference);
    makeObservable<this, 'show'>(this, {
      conference: observable.ref,
      pages: observable.ref,
      focusedMessage: observable.ref,
      setFocusedMessage: action.bound,
      show: action,
    });
  }

  open() {
    this.show(this.conference);
  }

  close() {
    if (!this.ends) return;
    for (const end of this.ends) end();
    this.ends = undefined;
    this.pages.stop();
    this.counterUnreadMessageStore.clear();
    this.conference.endConference(this.componentId);
  }

  /** Resolves as soon as the message is in the list; rejects, after a toast, when there is no dialog to put it in. */
  async send(written: WrittenMessage) {
    const conference = this.conference.isCreated ? this.conference : await this.createDialog();
    const message = new ObservableMessage({
      localMessage: written,
      follows: conference.serverMessages[0]?.id,
    });
    conference.addMessage(message, 'start');
    void deliver(written, message, conference);
  }

  /** A correction of another message is dropped only after a question. One that is on its way may come back. */
  readonly startEdit = async (message: ObservableMessage) => {
    await this.corrected;
    const edit = () => this.setFocusedMessage(message);
    if (!this.focusedMessage) edit();
    else if (message !== this.focusedMessage) await leave(this.componentId, edit);
  };

  setFocusedMessage(message?: ObservableMessage) {
    this.focusedMessage = message;
  }

  /** Rejects, after a toast, when the text was not taken. */
  readonly edit = async ({ text }: WrittenMessage) => {
    const message = this.focusedMessage;
    if (!message?.serverMessage) {
      void localNotifyService.showWarning('Это сообщение пока нельзя редактировать');
      throw new Error('The platform does not hold the message');
    }
    const answer = editMessage({ messageId: message.id, text });
    this.corrected = answer.then(
      () => this.setFocusedMessage(undefined),
      () => {},
    );
    try {
      await answer;
    } catch (failure) {
      tellFailure(failure, refusalText(failure, 'Не удалось изменить сообщение'));
      throw failure;
    }
    this.conference.confirmEdit(message, text);
  };

  markSeen(messages: readonly ObservableMessage[]) {
    for (const { key } of messages) this.conference.anotherMemberAddedMessageSet.deleteItem(key);
  }

  markAllSeen() {
    this.conference.anotherMemberAddedMessageSet.clear();
    this.counterUnreadMessageStore.clear();
  }

  private show(conference: MyConference) {
    this.close();
    const pages = new MessagePages(conference);
    // Whoever reads it on a screen beneath keeps their place.
    const load = conference.isActiveConference ? pages.catchUp : pages.refresh;
    this.conference = conference;
    this.pages = pages;
    conference.startConference(this.componentId);
    this.ends = [
      reaction(
        () => conference.messages,
        () => markRead(conference),
        { fireImmediately: true },
      ),
      reaction(
        () => conference.anotherMemberAddedMessageSet.size,
        (count) => this.counterUnreadMessageStore.setCount(count),
      ),
      // A push that comes in the background reaches no store.
      appState.onActive(pages.catchUp),
    ];
    void load();
  }

  private async createDialog() {
    try {
      const dialog = await this.list.createConference(this.conference);
      if (this.ends) this.show(dialog);
      return dialog;
    } catch (failure) {
      tellFailure(failure, 'Не удалось создать диалог');
      throw failure;
    }
  }
}

/** A message counts as read once it is in the list, in view or not. A mark that is lost is not sent again. */
function markRead(conference: MyConference) {
  const messages = conference.messages.filter((message) => !conference.isMine(message) && !message.isRead());
  if (messages.length === 0) return;
  conference.readMessages({ messages });
  readMessages({ conferenceId: conference.id, ids: messages.map(({ id }) => id) }).catch(() => {});
}
