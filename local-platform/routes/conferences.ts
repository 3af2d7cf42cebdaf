import { jsonBody, routes } from '../engine/api';
import { authUser } from '../engine/authUser';
import { platformDate } from '../engine/dates';
import { invalid, Refusal } from '../engine/refusal';
import { showFile } from '../engine/showFile';
import type { World } from '../engine/world';
import { EMPLOYEES, fullName } from '../samples/people';

interface Message {
  id: number;
  authorId: number;
  text: string;
  files: number[];
  at: number;
  readBy: Set<number>;
}

interface Conference {
  id: number;
  title: string | null;
  type: 'dialog' | 'group';
  authorId: number;
  members: number[];
  messages: Message[];
}

const LINES = [
  'Добрый день!',
  'Клиент подтвердил показ на завтра.',
  'Спасибо, посмотрю до обеда.',
  'Договор отправила юристам.',
];

const samples = (world: World): Conference[] => {
  const now = world.started.getTime();
  return Array.from({ length: 26 }, (_, index) => {
    const isGroup = index % 5 === 4;
    const other = index + 2;
    return {
      id: index + 1,
      title: isGroup ? `Рабочая группа ${index + 1}` : null,
      type: isGroup ? 'group' : 'dialog',
      authorId: isGroup ? 1 : other,
      members: isGroup ? [1, 2, 3, other + 4] : [1, other],
      messages: Array.from({ length: (index % 4) + 1 }, (__, at) => ({
        id: (index + 1) * 1000 + at,
        authorId: at % 2 ? 1 : other,
        text: LINES[(index + at) % LINES.length]!,
        files: [],
        at: now - (index * 5 + 4 - at) * 3600_000,
        readBy: new Set(index % 3 ? [1, other] : [other]),
      })).reverse(),
    };
  });
};

export default routes((api, world) => {
  let known: Conference[] | undefined;
  const all = () => {
    known ??= samples(world);
    return known;
  };
  const member = (id: number) => authUser(world.person(id)!, world.portrait(id));
  const showMessage = (message: Message, userId: number) => ({
    id: message.id,
    action: null,
    author: {
      id: message.authorId,
      fio: fullName(world.person(message.authorId)!),
      avatar: world.portrait(message.authorId),
    },
    message: {
      text: message.text,
      file_ids: message.files,
      files: message.files.map((id) => showFile(world.files.get(id)!, world)),
      is_updated: false,
    },
    status: message.readBy.has(userId) ? 'message__read' : 'message__sent',
    created_at: platformDate(message.at),
    updated_at: null,
  });
  const show = (conference: Conference, userId: number) => {
    const other = conference.members.find((id) => id !== userId) ?? userId;
    const [last] = conference.messages;
    return {
      id: conference.id,
      title: conference.title ?? fullName(world.person(other)!),
      type: conference.type,
      model_type: 'conference',
      is_system: false,
      readonly: false,
      author: member(conference.authorId),
      members: conference.members.map(member),
      excerpt: last?.text ?? '',
      excerpt_updated_at: last ? platformDate(last.at) : null,
      unread_count: conference.messages.filter(
        ({ authorId, readBy }) => authorId !== userId && !readBy.has(userId),
      ).length,
      total_count: conference.messages.length,
      created_at: platformDate(conference.messages.at(-1)?.at ?? world.now().getTime()),
    };
  };
  const mine = (userId: number) => all().filter(({ members }) => members.includes(userId));
  const one = (id: string, userId: number) => {
    const found = mine(userId).find((conference) => conference.id === Number(id));
    if (!found) throw new Refusal(404);
    return found;
  };

  for (const path of ['/conference', '/conference/']) {
    api.get(path, (c) => {
      const { id } = c.get('user');
      const text = c.req.query('text')?.toLowerCase();
      if (text === undefined) {
        const [offset, limit] = [Number(c.req.query('offset') ?? 0), Number(c.req.query('limit') ?? 20)];
        return c.json({
          data: mine(id)
            .slice(offset, offset + limit)
            .map((conference) => show(conference, id)),
        });
      }
      const found = mine(id)
        .map((conference) => show(conference, id))
        .filter(({ title }) => title.toLowerCase().includes(text));
      // People with whom there is no dialog yet follow as entries of their own.
      const strangers = EMPLOYEES.filter(
        (person) =>
          fullName(person).toLowerCase().includes(text) &&
          !mine(id).some(({ type, members }) => type === 'dialog' && members.includes(person.id)),
      ).map((person) => ({
        id: person.id,
        title: fullName(person),
        model_type: 'user',
        members: [member(person.id)],
        created_at: platformDate(world.started.getTime()),
      }));
      return c.json({ data: [...found, ...strangers.slice(0, 20)] });
    });
  }

  api.post('/conference', async (c) => {
    const { id } = c.get('user');
    const { user, title, type } = await jsonBody(c);
    const people = Array.isArray(user) ? user.map(Number) : [];
    if (!people.length || !people.every((one) => world.person(one)))
      throw invalid({ user: ['Выберите участников.'] });
    if (type !== 'dialog' && type !== 'group') throw invalid({ type: ['Неизвестный вид беседы.'] });
    const conference: Conference = {
      id: Math.max(...all().map((one) => one.id)) + 1,
      title: type === 'group' ? String(title) : null,
      type,
      authorId: id,
      members: [id, ...people.filter((one) => one !== id)],
      messages: [],
    };
    all().unshift(conference);
    return c.json({ data: show(conference, id) });
  });

  api.get('/conference/:id{[0-9]+}', (c) => {
    const { id } = c.get('user');
    return c.json({ data: show(one(c.req.param('id'), id), id) });
  });

  api.get('/conference/:id{[0-9]+}/messages', (c) => {
    const { id } = c.get('user');
    const offset = Number(c.req.query('offset') ?? 0);
    const page = one(c.req.param('id'), id).messages.slice(offset, offset + 20);
    return c.json({ data: page.map((message) => showMessage(message, id)) });
  });

  api.post('/conference/:id{[0-9]+}/read-messages', async (c) => {
    const { id } = c.get('user');
    const { ids } = await jsonBody<{ ids?: number[] }>(c);
    if (!Array.isArray(ids)) throw invalid({ ids: ['Ожидается список сообщений.'] });
    for (const message of one(c.req.param('id'), id).messages)
      if (ids.includes(message.id)) message.readBy.add(id);
    return c.json({ status: 'ok' });
  });

  api.post('/conference/:id{[0-9]+}/send-message', async (c) => {
    const { id } = c.get('user');
    const conference = one(c.req.param('id'), id);
    const { message, file_ids } = await jsonBody(c);
    if (typeof message !== 'string' || !Array.isArray(file_ids) || (!message && !file_ids.length)) {
      throw invalid({ message: ['Сообщение пусто.'] });
    }
    if (!file_ids.every((file) => world.files.get(file))) throw invalid({ file_ids: ['Файл не найден.'] });
    const at = world.now().getTime();
    const sent: Message = {
      id: conference.id * 1000 + 500 + conference.messages.length,
      authorId: id,
      text: message,
      files: file_ids,
      at,
      readBy: new Set([id]),
    };
    conference.messages.unshift(sent);
    return c.json({ data: showMessage(sent, id) });
  });
});
