import { act, fireEvent, render, screen } from '@testing-library/react';
import { observable, runInAction } from 'mobx';
import { Text } from '@/base/text';
import { AnalyticsService } from '@/services/analytics';
import { ColorTheme } from '@/theme';
import { AppearancePressable } from './AppearancePressable';

const log = jest.spyOn(AnalyticsService, 'logEvent').mockImplementation(() => {});
beforeEach(() => log.mockClear());

/** A browser's pressable shows a press after a short delay, so that scrolling does not make it flash. */
function holdDown(element: HTMLElement) {
  jest.useFakeTimers();
  fireEvent.mouseDown(element, { button: 0, buttons: 1 });
  act(() => void jest.advanceTimersByTime(100));
  jest.useRealTimers();
}

test('a press logs its event, then calls the handler', () => {
  const order: string[] = [];
  log.mockImplementationOnce((event) => void order.push(String(event)));
  render(
    <AppearancePressable
      event="add_result"
      onPress={() => order.push('pressed')}
      Text={{ title: 'Добавить' }}
    />,
  );
  fireEvent.click(screen.getByRole('button', { name: 'Добавить' }));
  expect(order).toEqual(['add_result', 'pressed']);
});

test.each([{ pressable: false }, { state: 'disabled' as const }])('does not react: %p', (off) => {
  const press = jest.fn();
  render(<AppearancePressable {...off} event="add" onPress={press} Text={{ title: 'Добавить' }} />);
  fireEvent.click(screen.getByText('Добавить'));
  expect(press).not.toHaveBeenCalled();
  expect(log).not.toHaveBeenCalled();
});

test('what it holds knows the state under a finger, and follows the stores it reads', () => {
  const store = observable({ count: 1 });
  render(
    <AppearancePressable
      stateAppearancesType="default"
      stateAppearances={{ default: { style: { opacity: 0.1 } } }}
    >
      {({ state, appearance }) => <Text>{`${state} ${appearance?.style?.opacity} ${store.count}`}</Text>}
    </AppearancePressable>,
  );
  const text = screen.getByText('default undefined 1');
  holdDown(text);
  expect(text.textContent).toBe('pressed 0.6 1');
  act(() => runInAction(() => void store.count++));
  expect(text.textContent).toBe('pressed 0.6 2');
});

test('a held icon gets a ground that surrounds it by 8', () => {
  render(
    <AppearancePressable
      stateAppearancesType="icon"
      Icon={{ name: 'Close', props: { width: 20, height: 20 } }}
      onPress={() => {}}
    />,
  );
  const button = screen.getByRole('button', { name: 'Закрыть' });
  const ground = () =>
    [...button.querySelectorAll('div')].find(
      (box) => getComputedStyle(box).backgroundColor === ColorTheme.BLACK_0_12,
    );
  expect(ground()).toBeUndefined();
  holdDown(button);
  expect(getComputedStyle(ground()!)).toMatchObject({
    width: '36px',
    height: '36px',
    top: '-8px',
    left: '-8px',
  });
});
