/** @jest-environment node */
import { takeFirstLetters } from './strings';

test.each([
  [{ str: 'Иванов Иван Иванович' }, 'ИИ'],
  [{ str: 'Петров' }, 'П'],
  [{ str: '' }, ''],
  [{ str: 'Отдел', separator: '' }, 'От'],
  [{ str: 'Анна  Петрова' }, 'А'],
  [{ str: undefined }, undefined],
])('initials of %j', (given, expected) => expect(takeFirstLetters(given)).toBe(expected));
