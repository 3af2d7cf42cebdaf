import { act, fireEvent, render, screen } from '@testing-library/react';
import { dayjs } from '@/utils/dates';
import { TimelineHistory } from './TimelineHistory';

const items = (count: number) =>
  Array.from({ length: count }, (_, at) => ({
    key: `${count - at}`,
    date: dayjs('2024-03-05'),
    type: 'text' as const,
    description: `Итог ${count - at}`,
  }));
const timeline = (count: number) => (
  <TimelineHistory
    data={items(count)}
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
