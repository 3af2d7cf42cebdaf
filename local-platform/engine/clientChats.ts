import { type ChatLine, talkEndingWith } from '../samples/clientChats';
import { fullName } from '../samples/people';
import { MINUTE, platformDate } from './dates';
import type { Reference } from './fieldTypes/relation';
import { Refusal } from './refusal';
import { first, type Row } from './row';
import type { World } from './world';

interface Message extends ChatLine {
  id: number;
  at: number;
  /** The employee who wrote it. */
  userId?: number;
}

const ALIAS = 'communications';

const textOf = (row: Row, external_id: string) => first<{ value: string }>(row, external_id)?.value ?? '';

/** The dialogs that clients have started on the agency's sites. */
export class ClientChats {
  private dialogs = new Map<number, Message[]>();
  private lastId = 0;

  constructor(private world: World) {}

  /** The record of a chat. 404 for a call, which has no dialog. */
  chat(id: number) {
    const application = this.world.application(ALIAS)!;
    const row = application.rows.get(id);
    if (!row?.values.dialog_closed?.length) throw new Refusal(404);
    return { application, row };
  }

  /** The oldest first. */
  messagesOf(row: Row) {
    if (!this.dialogs.has(row.id)) this.dialogs.set(row.id, this.samplesOf(row));
    return this.dialogs.get(row.id)!;
  }

  write(row: Row, line: ChatLine & Pick<Message, 'userId'>) {
    const message = { ...line, id: ++this.lastId, at: this.world.now().getTime() };
    this.messagesOf(row).push(message);
    Object.assign(row.values, {
      last_dialog_message: [{ value: message.text }],
      last_dialog_message_at: [message.at],
    });
    return message;
  }

  /** Simulates a site visitor's message; the app has no request for this. */
  clientWrites(id: number, text: string) {
    const { row } = this.chat(id);
    const { author, date } = this.show(row, this.write(row, { by: 'client', text }));
    row.values.unread_message_count = [(first<number>(row, 'unread_message_count') ?? 0) + 1];
    const payload = JSON.stringify({
      notification_type: 'chat_with_client',
      context: { id, facade_alias: ALIAS },
      message: { author, date, text },
    });
    const message = { notification: { title: author, body: text }, data: { tag: `${ALIAS}:${id}`, payload } };
    this.world.pushes.send(first<Reference>(row, 'agent')!.id, () => message, 'message');
  }

  show(row: Row, { id, by, text, at, userId }: Message) {
    const person = this.world.person(userId ?? 0);
    const user = person && { id: person.id, title: fullName(person) };
    const author = user?.title ?? (by === 'client' ? textOf(row, 'fio') : 'ZQ');
    // Automatic replies are marked as the client's, too. They can be recognised only by their author.
    return { id, author, date: platformDate(at), text, client: !user, user };
  }

  /** The sample messages of a chat: one talk after its creation, and one up to the record's last message. */
  private samplesOf(row: Row): Message[] {
    const last = textOf(row, 'last_dialog_message');
    if (!last) return [];
    const [begun, ended] = talkEndingWith(last, row.id);
    const created = first<number>(row, 'created_at')!;
    const end = first<number>(row, 'last_dialog_message_at')!;
    const step = Math.min(2 * MINUTE, (end - created) / (begun.length + ended.length));
    const message = (line: ChatLine, at: number) => ({
      ...line,
      id: ++this.lastId,
      at: Math.round(at),
      userId: line.by === 'agent' || line.by === 'operator' ? first<Reference>(row, line.by)?.id : undefined,
    });
    return [
      ...begun.map((line, index) => message(line, created + index * step)),
      ...ended.map((line, index) => message(line, end - (ended.length - 1 - index) * step)),
    ];
  }
}
