import { action, makeObservable, observable, when } from 'mobx';
import { ObservableAttach } from '@/components/attachments';
import { arrivingFiles, nameOfFile, type TFile } from '@/components/media';
import { StackItemStore } from '@/components/selection';

export interface WrittenMessage {
  /** The text as it was typed. */
  text: string;
  /** In the order of picking. Absent if there are none. */
  attachments?: readonly ObservableAttach[];
  /** The number of the draft. A text typed into an empty input gets a new one, even if it says the same. */
  draft?: number;
}

let picked = 0;

function toAttach(file: TFile) {
  const attach = new ObservableAttach({
    localAttach: {
      localPath: file.path,
      type: file.type,
      extension: file.extension || file.type,
      fileName: nameOfFile(file),
    },
  });
  attach.key = `${file.path} ${++picked}`;
  return attach;
}

const joined = (...texts: string[]) => texts.filter(Boolean).join('\n');

let drafts = 0;

/** What the user is writing, until it is sent. */
export class ChatInputModel {
  text = '';
  /** The message that is being sent. Meanwhile the user can write the next one. */
  sending: WrittenMessage | undefined = undefined;
  /** Failed messages above the one being written, the first on top. Each is sent alone, with its files. */
  private failed: readonly WrittenMessage[] = [];
  private draft = ++drafts;
  readonly attachments = new StackItemStore<ObservableAttach>({ items: [], getKey: ({ key }) => key });

  constructor(text = '') {
    this.text = text;
    makeObservable<this, 'begin' | 'putBack' | 'end'>(this, {
      text: observable,
      sending: observable.ref,
      setText: action.bound,
      addBelow: action,
      takeBack: action,
      begin: action,
      putBack: action,
      end: action,
    });
  }

  get busy(): boolean {
    return this.sending !== undefined;
  }

  get isEmpty(): boolean {
    return this.text === '' && !this.busy && !this.attachments.selected;
  }

  setText(text: string) {
    const [first] = this.failed;
    // If the user changes the text of the failed messages, all of the input becomes one message.
    if (first && !text.startsWith(`${joined(...this.failed.map((one) => one.text))}\n`)) {
      this.draft = first.draft ?? this.draft;
      this.failed = [];
    }
    if (text === '') this.draft = ++drafts;
    this.text = text;
  }

  /** A picked file is added once for each message. The message that is being sent may contain it, too. */
  pick(files: readonly TFile[]) {
    const sent = this.sending?.attachments ?? [];
    const own = this.attachments.selectedItems.filter((attach) => !sent.includes(attach));
    const known = new Set(own.map(({ localAttach }) => localAttach?.localPath));
    this.attachments.pushItemsToSelectedItems(files.filter(({ path }) => !known.has(path)).map(toAttach));
  }

  remove(attach: ObservableAttach) {
    attach.discard();
    this.attachments.deleteItem(attach);
  }

  /** Attachments cannot be sent without a text. An edited message must differ from its old text. */
  canSend(edited?: string): boolean {
    return this.text !== '' && this.text !== edited;
  }

  /** Never rejects: the caller reports the failure, and the text returns to the input. */
  async send(hand: (message: WrittenMessage) => unknown): Promise<void> {
    if (this.busy) return;
    const message = this.begin();
    if (arrivingFiles.isPending) await when(() => !arrivingFiles.isPending);
    const { attachments: own } = message;
    const attachments = this.attachments.selectedItems.filter((one) => own?.includes(one) ?? true);
    message.attachments = attachments;
    try {
      await hand({ ...message, attachments: attachments.length > 0 ? attachments : undefined });
    } catch {
      return this.putBack(message);
    }
    this.end();
    // Files that were picked during the request have not been sent.
    for (const attach of attachments) this.attachments.deleteItem(attach);
  }

  addBelow(text: string) {
    this.text = joined(this.text, text);
  }

  /** Called when the session has ended during the request: no answer will come, and uploads start again. */
  takeBack(message = this.sending) {
    if (message) this.putBack(message);
    this.attachments.pushItemsToSelectedItems(message?.attachments ?? []);
    for (const attach of this.attachments.selectedItems) attach.setUploading(false);
  }

  private begin(): WrittenMessage {
    const [first, ...others] = this.failed;
    const message = first ?? { text: this.text, draft: this.draft };
    this.failed = others;
    this.text = this.text.slice(message.text.length + 1);
    if (!first) this.draft = ++drafts;
    this.sending = message;
    return message;
  }

  private putBack(message: WrittenMessage) {
    const { text, draft, attachments = this.attachments.selectedItems } = message;
    const isNextBegun =
      this.text !== '' || this.attachments.selectedItems.some((one) => !attachments.includes(one));
    if (isNextBegun) this.failed = [{ text, draft, attachments }, ...this.failed];
    else this.draft = draft ?? this.draft;
    this.text = joined(text, this.text);
    this.sending = undefined;
  }

  private end() {
    this.sending = undefined;
  }
}
