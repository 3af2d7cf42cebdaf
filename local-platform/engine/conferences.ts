import { CONFERENCES, type SampleConference } from '../samples/conferences';
import { DOCUMENTS } from '../samples/documents';
import { AGENT, fullName } from '../samples/people';
import { authUser } from './authUser';
import { atWork, HOUR, MINUTE, platformDate } from './dates';
import { showFile } from './showFile';
import type { World } from './world';

export interface Message {
  id: number;
  /** Absent in messages that the platform itself writes. */
  authorId?: number;
  text: string;
  files: number[];
  at: number;
  editedAt?: number;
  /** The earlier texts and their times, the newest first. */
  history: { text: string; at: number }[];
  readBy: Set<number>;
}

export interface Conference extends Omit<SampleConference, 'lines' | 'earlier' | 'age' | 'unread'> {
  id: number;
  created: number;
  /** The newest first. */
  messages: Message[];
}

/** The minutes between two lines of a talk. They repeat in order. */
const PAUSES = [4, 11, 1, 7, 2];

/** The times of a talk's lines, if the last one was written at `end`. */
const momentsOf = (count: number, end: number) => {
  const moments = [end];
  while (moments.length < count)
    moments.unshift(moments[0]! - PAUSES[moments.length % PAUSES.length]! * MINUTE);
  return moments;
};

const lastMoment = ({ messages, created }: Conference) => messages[0]?.at ?? created;

/** The chats between colleagues, as each member sees them. */
export class Conferences {
  private known: Conference[] | undefined;
  private lastMessageId = 0;

  constructor(private world: World) {}

  /** The conferences of a user, those with the latest message first. */
  of(userId: number) {
    return this.all
      .filter(({ members }) => members.includes(userId))
      .sort((a, b) => lastMoment(b) - lastMoment(a) || b.id - a.id);
  }

  dialogOf(userId: number, otherId: number) {
    return this.of(userId).find(({ type, members }) => type === 'dialog' && members.includes(otherId));
  }

  /** Whether the user has got the file in a message. */
  bring(file: number, userId: number) {
    return this.of(userId).some(({ messages }) => messages.some(({ files }) => files.includes(file)));
  }

  add(conference: Omit<Conference, 'id' | 'created' | 'messages'>) {
    const added = {
      ...conference,
      id: this.all.length + 1,
      created: this.world.now().getTime(),
      messages: [],
    };
    this.all.push(added);
    return added;
  }

  write(conference: Conference, written: Pick<Message, 'authorId' | 'text' | 'files' | 'at'>) {
    const message: Message = { ...written, id: ++this.lastMessageId, history: [], readBy: new Set() };
    conference.messages.unshift(message);
    return message;
  }

  member(id: number) {
    return authUser(this.world.person(id)!, this.world.portrait(id));
  }

  show(conference: Conference, userId: number) {
    const { id, title, type, author, members, owner, messages, readonly = false } = conference;
    const [last] = messages;
    return {
      id,
      title: title ?? fullName(this.world.person(members.find((one) => one !== userId) ?? userId)!),
      type,
      model_type: 'conference',
      is_system: owner !== undefined,
      readonly,
      owner: owner ? { alias: owner } : null,
      author: author ? this.member(author) : null,
      members: members.map((one) => this.member(one)),
      excerpt: last?.text ?? '',
      excerpt_updated_at: last ? platformDate(last.at) : null,
      unread_count: messages.filter((message) => !isReadBy(message, userId)).length,
      total_count: messages.length,
      created_at: platformDate(conference.created),
    };
  }

  showMessage(message: Message, userId: number) {
    const { world } = this;
    const { id, authorId, text, files, editedAt } = message;
    return {
      id,
      action: null,
      author: authorId
        ? { id: authorId, fio: fullName(world.person(authorId)!), avatar: world.portrait(authorId) }
        : undefined,
      message: {
        text,
        file_ids: files,
        files: files
          .flatMap((file) => world.files.get(file) ?? [])
          .map((file) => ({ ...showFile(file, world), link: `${world.origin}/api/upload/${file.id}` })),
        is_updated: editedAt !== undefined,
      },
      status: isReadBy(message, userId) ? 'message__read' : 'message__sent',
      created_at: platformDate(message.at),
      updated_at: editedAt ? platformDate(editedAt) : null,
    };
  }

  private get all() {
    this.known ??= CONFERENCES.map((sample, index) => this.layOut(sample, index + 1));
    return this.known;
  }

  private layOut({ lines, earlier = [], age, unread = 0, ...sample }: SampleConference, id: number) {
    const now = this.world.started.getTime();
    const talks = [...earlier, lines];
    const told = talks.flatMap((talk, index) => {
      const days = talks.length - 1 - index;
      // The talks of successive days take place at different hours.
      const moments = momentsOf(talk.length, atWork(now - (age + days * 26 + ((days * 7) % 5)) * HOUR, now));
      return talk.map((line, place) => ({ ...line, at: moments[place]! }));
    });
    const created = (told[0]?.at ?? atWork(now - age * HOUR, now)) - MINUTE;
    const conference: Conference = { ...sample, id, created, messages: [] };
    for (const [index, { by, text, at, before = [], pictures = [], hasDocument }] of told.entries()) {
      const later = told.length - 1 - index;
      const files = hasDocument ? [this.document(by)] : pictures;
      const message = this.write(conference, { authorId: by, text, files, at });
      message.readBy = new Set(sample.members.filter((member) => member !== AGENT || later >= unread));
      message.history = before.map((former) => ({ text: former, at }));
      if (before.length > 0) message.editedAt = at + MINUTE;
    }
    return conference;
  }

  private document(userId: number | null = null) {
    const { text, mime } = DOCUMENTS[0]!;
    return this.world.files.add({ name: 'Договор аванса.pdf', mime, bytes: Buffer.from(text), userId }).id;
  }
}

const isReadBy = ({ authorId, readBy }: Message, userId: number) => authorId === userId || readBy.has(userId);
