/** @jest-environment node */
import { User } from '@/stores/user';
import { ColorTheme } from '@/theme';
import { MyConference } from './MyConference';
import type { ConferenceRecord } from './records';

const [me, other] = [{ id: 1 }, { id: 2 }];
const aConference = (record: Partial<ConferenceRecord>) =>
  new MyConference(new User(me), { id: 1, members: [me, other], ...record });

test.each([
  ['Белова', 'BLUE_300'],
  ['house', 'Red_300'],
  ['Новостройки', 'YELLOW_300'],
  ['Юристы', 'PURPLE_300'],
  ['Анна', 'TURQUOISE_300'],
  ['Zoom', 'TURQUOISE_300'],
  ['', 'TURQUOISE_300'],
] as const)('the initials of "%s" stand on %s', (title, color) => {
  expect(aConference({ title }).avatarColor).toBe(ColorTheme[color]);
});

test('what was written to a found person goes on in the dialog with them, and in no group', () => {
  const [found, dialog, group] = [
    { id: 2, model_type: 'user' },
    { id: 7, type: 'dialog' },
    { id: 2, type: 'group' },
  ].map((record) => aConference(record as ConferenceRecord).draftKey);
  expect(dialog).toBe(found);
  expect(group).not.toBe(found);
});

test.each([
  { case: 'a dialog', record: { type: 'dialog', author: me }, keys: undefined },
  { case: 'a found person', record: { model_type: 'user' }, keys: undefined },
  {
    case: 'a system chat',
    record: { type: 'group', is_system: true, author: me },
    keys: ['CONTROL_PARTICIPANTS'],
  },
  { case: "another's group", record: { type: 'group', author: other }, keys: ['CONTROL_PARTICIPANTS'] },
  {
    case: 'her own group',
    record: { type: 'group', author: me },
    keys: ['ADD_PERSON', 'CONTROL_PARTICIPANTS', 'CHANGE_GROUP_NAME'],
  },
] as const)('the menu of $case', ({ record, keys }) => {
  expect(
    aConference(record)
      .getConferenceActions()?.[0]
      ?.data.map(({ key }) => key),
  ).toEqual(keys);
});

test.each([
  { record: { author: other }, sections: { Создатель: [2], Участники: [1] } },
  { record: {}, sections: { Создатель: [], Участники: [1, 2] } },
  { record: { author: other, is_system: true }, sections: { Участники: [1, 2] } },
])('participants of $record', ({ record, sections }) => {
  const listed = aConference(record).getParticipants();
  expect(Object.fromEntries(listed.map(({ title, data }) => [title, data.map(({ id }) => id)]))).toEqual(
    sections,
  );
});
