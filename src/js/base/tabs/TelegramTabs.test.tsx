import { act, fireEvent, render, screen } from '@testing-library/react';
import { createRef } from 'react';
import { TelegramTabs, type TelegramTabsHandle } from './TelegramTabs';

const tabs = [
  { title: 'Все', key: 'all', countModel: { count: 0 } },
  { title: 'Заявки', key: 'bid', countModel: { count: 99 }, model: 15 },
  { title: 'Сделки', key: 'deal', countModel: { count: 100 } },
];
const chosen = () => screen.getByRole('tab', { selected: true }).textContent;

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('a tap shows at once and is reported after the slide, each in its turn', () => {
  const onSelectTab = jest.fn();
  const strip = createRef<TelegramTabsHandle>();
  render(<TelegramTabs ref={strip} tabs={tabs} onSelectTab={onSelectTab} />);
  expect(chosen()).toBe('Все');

  fireEvent.click(screen.getByRole('tab', { name: /Заявки/ }));
  expect(chosen()).toContain('Заявки');
  act(() => void jest.advanceTimersByTime(199));
  expect(onSelectTab).not.toHaveBeenCalled();

  act(() => strip.current!.selectIndex(2));
  act(() => strip.current!.selectIndex(7));
  expect(chosen()).toContain('Сделки');
  act(() => void jest.advanceTimersByTime(200));
  expect(onSelectTab.mock.calls).toEqual([[tabs[1]], [tabs[2]]]);
});

test('only a count shows a badge, up to 99', () => {
  render(<TelegramTabs tabs={tabs} onSelectTab={() => {}} />);
  expect(screen.getAllByRole('tab').map((tab) => tab.textContent)).toEqual(['Все', 'Заявки99', 'Сделки99+']);
});

test('a strip may have no tabs', () => {
  render(<TelegramTabs tabs={[]} onSelectTab={() => {}} />);
  expect(screen.queryAllByRole('tab')).toHaveLength(0);
});
