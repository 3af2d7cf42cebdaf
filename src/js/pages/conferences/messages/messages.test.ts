import { matchLinks } from '@/components/linkText/matchLinks';
import { NavigationService } from '@/services/navigation';
import type { ActionSheetInputs } from '@/services/sheets';
import { type MessageInChat, offerMessageActions } from './messageActions';
import { getGridForItemsCount, isPicture } from './pictures';
import { addressOf, webLinkMatcher } from './webLinks';

test.each([
  ['Смотри https://example.ru/a?b=1, там всё.', ['https://example.ru/a?b=1']],
  ['(www.example.de) и example.ru/5.', ['https://www.example.de', 'https://example.ru/5']],
  ['Сайт: квартиры.рф!', ['https://квартиры.рф']],
  ['Пиши на anna.ru@example.ru', []],
  ['договор.pdf, т.е. example.ruby', []],
  ['javascript:alert(1) file:///etc/passwd ftp://example.ru', []],
  ['а.'.repeat(10_000), []],
])('web links %#', (text, addresses) => {
  const links = matchLinks(text, [webLinkMatcher]).filter(({ link }) => link);
  expect(links.map((part) => addressOf(part.text))).toEqual(addresses);
});

test.each([
  [4, '33 33 33 100'],
  [7, '33 33 33 33 33 50 33'],
  [12, '33 33 33 33 33 33 33 33 33 33 33 33'],
])('%i pictures', (count, widths) => {
  expect(getGridForItemsCount(count).join(' ').replaceAll('%', '')).toBe(widths);
});

test.each([
  { whose: 'own', isMine: true, offered: ['edit', 'copy', 'toProfile'] },
  { whose: "a colleague's", isMine: false, offered: ['copy', 'toProfile'] },
])('only an own message can be edited: $whose', ({ isMine, offered }) => {
  const showSheet = jest.spyOn(NavigationService, 'showModalize').mockResolvedValue('');
  const message = { item: { isEdit: false }, conference: { isMine: () => isMine } };
  offerMessageActions(message as unknown as MessageInChat, 'chat');
  const { sections } = showSheet.mock.lastCall![0].passProps as ActionSheetInputs;
  expect(sections[0]!.data.map(({ key }) => key)).toEqual(offered);
});

test.each([
  ['image/webp', true],
  ['image/heic', false],
  ['image/svg+xml', false],
  ['video/png', false],
  [undefined, false],
])('%s is drawn as a picture: %s', (mime, expected) => {
  expect(isPicture({ mime })).toBe(expected);
});
