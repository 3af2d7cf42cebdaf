import { act, fireEvent, render, screen } from '@testing-library/react';
import { dayjs } from '@/utils/dates';
import { AudioController } from './audio/AudioModel';
import { TimelineHistory, type TimelineItem } from './TimelineHistory';

jest.mock('@/platform/audio', () => ({
  openSound: () => ({ setRate() {}, play() {}, release() {} }),
}));

const items = (count: number, type: TimelineItem['type']) =>
  Array.from({ length: count }, (_, at) => ({
    key: `${count - at}`,
    date: dayjs('2024-03-05'),
    type,
    description: `Итог ${count - at}`,
  }));
const timeline = (count: number, type: TimelineItem['type'] = 'text') => (
  <TimelineHistory
    data={items(count, type)}
    nextContactDate="..."
    badgeColor=""
    textColor=""
    toAddResult={jest.fn()}
  />
);
const shown = () => screen.queryAllByText(/^Итог/).map(({ textContent }) => textContent);
const press = (name: string) => act(() => void fireEvent.click(screen.getByRole('button', { name })));

test('a long list shows its beginning, and folds again when a result is added', () => {
  const { rerender } = render(timeline(3));
  expect([shown().length, screen.queryByText(/все результаты/)]).toEqual([3, null]);
  rerender(timeline(5));
  expect(shown()).toEqual(['Итог 5', 'Итог 4', 'Итог 3']);
  press('Показать все результаты');
  expect(shown()).toHaveLength(5);
  press('Скрыть все результаты');
  expect(shown()).toHaveLength(3);
  press('Показать все результаты');
  rerender(timeline(6));
  expect(shown()).toEqual(['Итог 6', 'Итог 5', 'Итог 4']);
});

test.each([
  { case: 'that is folded away falls silent', position: 3, plays: false },
  { case: 'that stays in sight plays on', position: 2, plays: true },
])('a call $case', ({ position, plays }) => {
  render(timeline(4, 'audio'));
  press('Показать все результаты');
  fireEvent.click(screen.getAllByRole('button', { name: 'Прослушать звонок' })[position]!);
  expect(AudioController.isPlaying).toBe(true);
  press('Скрыть все результаты');
  expect(AudioController.isPlaying).toBe(plays);
});
