/** @jest-environment node */

import { LONG_DIALOG, signedInChats } from '../../../../../test/unit/chats';
import { editMessage, fetchConferenceMessages } from '../stores';
import { MessageHistory } from './MessageHistory';
import { StringDiffService } from './StringDiffService';

const [many, others] = ['а'.repeat(20_000), 'б'.repeat(20_000)];

test.each([
  {
    case: 'a replaced word',
    from: 'в среду',
    to: 'в 15:00',
    runs: ['default в ', 'removed среду', 'added 15:00'],
  },
  {
    case: 'a word that shares letters with the new one by chance',
    from: 'Метро Сокол, код 5',
    to: 'Метро Аэропорт, код 5',
    runs: ['default Метро ', 'removed Сокол', 'added Аэропорт', 'default , код 5'],
  },
  { case: 'a corrected letter', from: 'код', to: 'кот', runs: ['default ко', 'removed д', 'added т'] },
  {
    case: 'a new word that begins as the next one',
    from: 'Это нужно',
    to: 'Это не нужно',
    runs: ['default Это', 'added  не', 'default  нужно'],
  },
  {
    case: 'smileys of several signs',
    from: 'Едем 👨‍👩‍👧 🇷🇺 👍🏻',
    to: 'Едем 👨‍👩‍👦 🇷🇺 👍🏿',
    runs: ['default Едем ', 'removed 👨‍👩‍👧', 'added 👨‍👩‍👦', 'default  🇷🇺 ', 'removed 👍🏻', 'added 👍🏿'],
  },
  { case: 'a long addition', from: 'да', to: `да${many}`, runs: ['default да', `added ${many}`] },
  { case: 'the same text', from: 'да', to: 'да', runs: ['default да'] },
  { case: 'a long first text', from: '', to: many, runs: [`added ${many}`] },
  { case: 'a long text written anew', from: many, to: others, runs: [`removed ${many}`, `added ${others}`] },
])('the diff of $case', ({ from, to, runs }) => {
  expect(StringDiffService.getDiff(from, to).diff.map(({ status, value }) => `${status} ${value}`)).toEqual(
    runs,
  );
});

test('the versions come in pages behind the present text, and a failed page is asked for again', async () => {
  const { write, control } = await signedInChats();
  const { id: messageId } = await write(LONG_DIALOG, '0', 'agent');
  for (let edit = 1; edit <= 16; edit++) await editMessage({ messageId, text: String(edit) });
  const { messages } = await fetchConferenceMessages(LONG_DIALOG);
  const history = new MessageHistory({ messageId, lastMessage: messages[0]!.serverMessage! });
  await history.loader.refresh();
  control.answer('/history', 500);
  await history.loader.nextPage();
  await history.loader.retry();
  await history.loader.nextPage();
  expect(history.versions.map(({ text }) => Number(text))).toEqual([...Array(17).keys()].reverse());
  expect(control.requests('/history').map(({ query }) => query.offset)).toEqual(['0', '15', '15']);
});
