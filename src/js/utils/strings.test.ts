/** @jest-environment node */
import { insertedText, takeFirstLetters } from './strings';

test.each([
  [{ str: 'Иванов Иван Иванович' }, 'ИИ'],
  [{ str: 'Петров' }, 'П'],
  [{ str: '' }, ''],
  [{ str: 'Отдел', separator: '' }, 'От'],
  [{ str: 'Анна  Петрова' }, 'А'],
  [{ str: undefined }, undefined],
])('initials of %j', (given, expected) => expect(takeFirstLetters(given)).toBe(expected));

test.each([
  ['05.01', '05.012', '2'],
  ['05.01', '2030-12-3105.01', '2030-12-31'],
  ['05.01', '05.7.01', '7.'],
  ['05.01', '05.02', undefined],
  ['11', '1', undefined],
])('between "%s" and "%s" somebody has put in "%s"', (before, text, put) => {
  expect(insertedText(before, text)).toBe(put);
});
