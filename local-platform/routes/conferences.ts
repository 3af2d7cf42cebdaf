/*
 * Runs the talks between users: listing, searching, creating and changing conferences, reading,
 * sending and editing messages, and suggesting people by name. Access rests on two lookups that
 * search only the requester's own conferences, so someone else's conference or message answers
 * 404, just like one that doesn't exist. A sent message is checked, written to the conference,
 * then pushed to its other members. Conferences and messages are shown for a particular user,
 * which is why a user's id goes along with them.
 */
import { type ApiContext, jsonBody, pageOf, paging, routes } from '../engine/api';
import type { Conference, Message } from '../engine/conferences';
import { platformDate } from '../engine/dates';
import { checkLength, invalid, Refusal, requiredText } from '../engine/refusal';
import { fullName } from '../samples/people';
import { finder } from '../words';

const MESSAGES_PAGE = 25;
const MOST_PEOPLE = 20;

export default routes((api, world) => {
  const { conferences } = world;
  const peopleNamed = (text: string) => {
    const fits = finder(text);
    return world.people.filter((person) => fits(fullName(person)));
  };
  const me = (c: ApiContext) => c.get('user').id;

  const asked = (c: ApiContext) => {
    const found = conferences.of(me(c)).find(({ id }) => id === Number(c.req.param('id')));
    if (!found) throw new Refusal(404);
    return found;
  };
  const askedMessage = (c: ApiContext) => {
    const messages = conferences.of(me(c)).flatMap((conference) => conference.messages);
    const found = messages.find(({ id }) => id === Number(c.req.param('id')));
    if (!found) throw new Refusal(404);
    return found;
  };
  /** The user who sends the request is always a member. */
  const membersOf = (c: ApiContext, user: unknown) => {
    if (!Array.isArray(user) || !user.every((id) => Number.isInteger(id) && world.person(id)))
      throw invalid({ user: ['Выберите участников.'] });
    // The set drops repeats and keeps the order: user 5 sending [7, 5, 7] gives [5, 7]. The
    // requester thus stands first, and creation relies on that to tell the author from the other
    // side. An empty list leaves the requester as the only member.
    return [...new Set<number>([me(c), ...user])];
  };

  const pushToOthers = (conference: Conference, message: Message) => {
    for (const member of conference.members.filter((id) => id !== message.authorId)) {
      // The content is built per receiver, because the title and the message are shown from that
      // member's side. The payload is a JSON string inside the data, and the tag is the same for
      // all messages of a conference.
      const write = () => {
        const data = conferences.showMessage(message, member);
        const payload = JSON.stringify({ conference: { id: [conference.id] }, data });
        const notification = { title: conferences.show(conference, member).title, body: message.text };
        return { notification, data: { tag: `conference:${conference.id}`, payload } };
      };
      world.pushes.send(member, write, 'message');
    }
  };

  // Matches conferences by the title this user sees, then people by full name. Only the second
  // part is cut at MOST_PEOPLE.
  const search = (userId: number, text: string) => {
    const fits = finder(text);
    const found = conferences
      .of(userId)
      .map((conference) => conferences.show(conference, userId))
      .filter(({ title }) => fits(title));
    // People without a dialog follow as separate entries.
    const strangers = peopleNamed(text)
      .filter(({ id }) => id !== userId && !conferences.dialogOf(userId, id))
      .slice(0, MOST_PEOPLE)
      .map((person) => ({
        id: person.id,
        title: fullName(person),
        model_type: 'user',
        members: [conferences.member(person.id)],
        created_at: platformDate(world.started.getTime()),
      }));
    return [...found, ...strangers];
  };

  api.on('GET', ['/conference', '/conference/'], (c) => {
    const text = c.req.query('text');
    // An empty text still counts as a search; only a missing parameter gives the paged list.
    if (text !== undefined) return c.json({ data: search(me(c), text) });
    // The conferences of units are part of the session's init data.
    const listed = conferences.of(me(c)).filter(({ owner }) => !owner);
    return c.json({
      data: pageOf(listed, paging(c, 20)).map((conference) => conferences.show(conference, me(c))),
    });
  });

  api.post('/conference', async (c) => {
    const { user, title, type } = await jsonBody(c);
    if (type !== 'dialog' && type !== 'group') throw invalid({ type: ['Неизвестный вид беседы.'] });
    const members = membersOf(c, user);
    const [author, other] = members;
    // A dialog has exactly two members, while a group needs at least one besides its author.
    // Naming only oneself leaves no other member and is refused.
    if (!other || (type === 'dialog' && members.length > 2))
      throw invalid({ user: ['Выберите участников.'] });
    // Asking for a dialog that already exists returns it, so the pair doesn't get a second one
    // here.
    const conference =
      type === 'group'
        ? conferences.add({ type, title: requiredText(title, 'title'), author, members })
        : (conferences.dialogOf(me(c), other) ?? conferences.add({ type, author, members }));
    return c.json({ data: conferences.show(conference, me(c)) });
  });

  api.get('/conference/:id{[0-9]+}', (c) => c.json({ data: conferences.show(asked(c), me(c)) }));

  api.post('/conference/:id{[0-9]+}', async (c) => {
    const conference = asked(c);
    if (conference.type !== 'group' || conference.author !== me(c)) throw new Refusal(403);
    const { title, user } = await jsonBody(c);
    // Both values are worked out before the assignment, so a bad title or member list leaves the
    // conference as it was. The requester is the author here, so the author can't drop out of the
    // members.
    Object.assign(conference, { title: requiredText(title, 'title'), members: membersOf(c, user) });
    return c.json({ data: conferences.show(conference, me(c)) });
  });

  api.get('/conference/:id{[0-9]+}/messages', (c) => {
    const page = pageOf(asked(c).messages, { ...paging(c, MESSAGES_PAGE), limit: MESSAGES_PAGE });
    return c.json({ data: page.map((message) => conferences.showMessage(message, me(c))) });
  });

  api.post('/conference/:id{[0-9]+}/read-messages', async (c) => {
    const { ids } = await jsonBody(c);
    if (!Array.isArray(ids)) throw invalid({ ids: ['Ожидается список сообщений.'] });
    // Ids from other conferences match nothing here and are ignored.
    for (const message of asked(c).messages) if (ids.includes(message.id)) message.readBy.add(me(c));
    return c.json({ status: 'ok' });
  });

  api.post('/conference/:id{[0-9]+}/send-message', async (c) => {
    const conference = asked(c);
    if (conference.readonly) throw new Refusal(403);
    const { message: text, file_ids: files } = await jsonBody(c);
    // The text must be a string even when files are attached, and it may be empty only then.
    if (typeof text !== 'string' || !Array.isArray(files) || (!text && !files.length))
      throw invalid({ message: ['Сообщение пусто.'] });
    checkLength(text);
    if (!files.every((file) => world.fileFor(c.get('user'), file)))
      throw invalid({ file_ids: ['Файл не найден.'] });
    const message = conferences.write(conference, {
      authorId: me(c),
      text,
      files,
      at: world.now().getTime(),
    });
    pushToOthers(conference, message);
    return c.json({ data: conferences.showMessage(message, me(c)) });
  });

  api.put('/message/:id{[0-9]+}', async (c) => {
    const message = askedMessage(c);
    if (message.authorId !== me(c)) throw new Refusal(403);
    const body = await jsonBody(c);
    if (!Array.isArray(body.mentions)) throw invalid({ mentions: ['Ожидается список.'] });
    const text = requiredText(body.message, 'message');
    checkLength(text);
    // The old version must be stored before the text is overwritten. Its time is when that version
    // appeared: for a message written at 10:00 and edited at 10:05 and 10:10, the history holds
    // the 10:05 text, then the 10:00 one.
    message.history.unshift({ text: message.text, at: message.editedAt ?? message.at });
    Object.assign(message, { text, editedAt: world.now().getTime() });
    return c.json({ status: 'ok' });
  });

  api.get('/message/:id{[0-9]+}/history', (c) => {
    const page = pageOf(askedMessage(c).history, paging(c, 20));
    return c.json({ data: page.map(({ text, at }) => ({ text, created_at: platformDate(at) })) });
  });

  api.get('/service/dependencies/suggests', (c) => {
    // The alias is sent as JSON, so it has quotes.
    if (c.req.query('facade_alias') !== '"users"') throw invalid({ facade_alias: ['Неизвестный раздел.'] });
    const items = peopleNamed(c.req.query('query') ?? '')
      .slice(0, MOST_PEOPLE)
      .map((person) => ({
        id: person.id,
        title: fullName(person),
        data: { avatar: world.portrait(person.id) },
      }));
    return c.json({ data: { items } });
  });
});
