import { brighten, hex } from './brighten';
import { timelineColors } from './timelineColors';

const pale = [expect.stringContaining('0.04'), expect.stringContaining('0.04')];

test('more lightness keeps a grey grey and never leaves the screen', () => {
  // L* of #777777 is 50; 54 units more are white.
  expect(hex(brighten([0x77, 0x77, 0x77], 54))).toBe('#ffffff');
  const [r, g, b] = brighten([0x33, 0x33, 0x33], 30);
  expect([g, b]).toEqual([r, r]);
  expect(r).toBeGreaterThan(0x70);
});

test('the line darkens up to the current status and is pale after it', () => {
  const [first, second, third, ...later] = timelineColors(5, 2, '#1eb822');
  expect(first![1]).toBe(second![0]);
  expect(second![1]).toBe('#1eb822');
  expect(third).toEqual(['#1eb822', '#1eb822']);
  expect(later).toEqual([pale, pale]);
});

test.each([
  { case: 'the first', active: 0 },
  { case: 'the last', active: 4 },
  { case: 'none', active: -1 },
])('the whole line is pale when the current status is $case', ({ active }) => {
  expect(timelineColors(5, active, '#1eb822')).toEqual([pale, pale, pale, pale, pale]);
});
