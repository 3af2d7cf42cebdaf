/** @jest-environment node */
import { COUNTRY_IDS_MAP, lettersOfFlag } from './countries';
import { formatPhoneNumber } from './phone';
import { formatPhoneNumber as formatInput } from './phoneInput';

test.each([
  ['9991234567', '(999) 123-4567'],
  [1234567, '(123) 456-7'],
  ['123', '(123) -'],
  ['', null],
  ['буквы', null],
  ['+7 999 123-45-67', null],
])('a stored number %s reads %s', (stored, read) => {
  expect(formatPhoneNumber(stored)).toBe(read);
});

test('a number is grouped with each typed digit', () => {
  let shown = '';
  const steps = [...'9991234567'].map((digit) => {
    shown = formatInput(shown + digit);
    return shown;
  });
  expect(steps).toEqual([
    '(9',
    '(99',
    '(999',
    '(999)-1',
    '(999)-12',
    '(999)-123',
    '(999)-123-4',
    '(999)-123-45',
    '(999)-123-45-6',
    '(999)-123-45-67',
  ]);
  expect([formatInput('(999)-'), formatInput('(999-1'), formatInput(''), formatInput('79991234567')]).toEqual(
    ['(999', '(999)-1', '', '(799)-912-34-56'],
  );
});

test('a flag that cannot be drawn is read as its country’s letters', () => {
  expect(['🇷🇺', '🇦🇿'].map(lettersOfFlag)).toEqual(['RU', 'AZ']);
});

test('a shared dial code shows its largest country', () => {
  expect(['+7', '+1', '+44'].map((code) => COUNTRY_IDS_MAP.get(code))).toEqual([
    { iconFlag: 'Russia', icon: '🇷🇺' },
    { iconFlag: 'United States', icon: '🇺🇸' },
    { iconFlag: 'United Kingdom', icon: '🇬🇧' },
  ]);
});
