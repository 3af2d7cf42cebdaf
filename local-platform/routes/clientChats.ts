/*
 * Serves the messages of a client chat and lets a user write into it as the agent. Both routes
 * find the chat by the id in the path, then check the user's right, to see or to edit, before they
 * touch its messages.
 */
import { type ApiContext, jsonBody, pageOf, paging, routes } from '../engine/api';
import type { Reference } from '../engine/fieldTypes/relation';
import { mustEdit, mustSee } from '../engine/find';
import { checkLength, Refusal } from '../engine/refusal';
import { first } from '../engine/row';

export default routes((api, world) => {
  const { clientChats } = world;
  const asked = (c: ApiContext) => clientChats.chat(Number(c.req.param('id')));

  api.get('/external-dialog/messages/:id{[0-9]+}', (c) => {
    const chat = asked(c);
    const { row } = chat;
    const user = c.get('user');
    mustSee(world, chat, user);
    // Paging counts from the newest message, so the list is reversed before the page is cut, and
    // the page is turned back afterwards. The copy keeps the reversal from reordering the list
    // that messagesOf returned.
    const newestFirst = [...clientChats.messagesOf(row)].reverse();
    const page = pageOf(newestFirst, paging(c, 20)).reverse();
    // Reading the messages marks the chat as read: there is no separate request for that.
    if (first<Reference>(row, 'agent')?.id === user.id) row.values.unread_message_count = [0];
    return c.json({
      data: page.map((message) => clientChats.show(row, message)),
      context: { url: `https://stolica.example.ru/${first<Reference>(row, 'goal')?.id ?? ''}` },
    });
  });

  api.post('/external-dialog/send/:id{[0-9]+}', async (c) => {
    const chat = asked(c);
    const user = c.get('user');
    mustEdit(world, chat, user);
    const { text } = await jsonBody(c);
    // A text of spaces alone is refused, but an accepted one is passed on untrimmed.
    if (typeof text !== 'string' || !text.trim())
      throw new Refusal(422, { message: 'Введите текст сообщения.' });
    checkLength(text);
    clientChats.write(chat.row, { by: 'agent', text, userId: user.id });
    return c.text('OK');
  });
});
