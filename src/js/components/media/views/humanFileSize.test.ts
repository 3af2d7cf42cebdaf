/** @jest-environment node */
import { humanFileSize } from './humanFileSize';

test.each([
  [0, false, '0 B'],
  [1023, false, '1023 B'],
  [1536, false, '1.5 КБ'],
  [1024 * 1024 - 1, false, '1.0 МБ'],
  [1000, true, '1.0 kB'],
  [5_000_000, true, '5.0 MB'],
])('%d bytes, decimal %s: %s', (bytes, decimal, text) => {
  expect(humanFileSize(bytes, decimal)).toBe(text);
});
