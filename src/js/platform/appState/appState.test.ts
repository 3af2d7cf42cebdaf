import { AppState, type AppStateStatus } from 'react-native';
import { appState } from '.';

test.each<{ case: string; states: AppStateStatus[]; returns: number }>([
  { case: 'who comes back', states: ['background', 'active'], returns: 1 },
  {
    case: 'who comes back on an iPhone',
    states: ['inactive', 'background', 'inactive', 'active'],
    returns: 1,
  },
  { case: 'who only looks at the notifications', states: ['inactive', 'active'], returns: 0 },
])('$case has returned $returns times', ({ states, returns }) => {
  const listening = jest.spyOn(AppState, 'addEventListener');
  const returned = jest.fn();
  appState.onReturn(returned);
  for (const state of states) listening.mock.lastCall![1](state);
  expect(returned).toHaveBeenCalledTimes(returns);
  listening.mockRestore();
});

test('who comes back in the morning has returned once, as soon as the platform answers on a slow line', async () => {
  jest.useFakeTimers();
  const listening = jest.spyOn(AppState, 'addEventListener');
  const answer = () => new Promise((resolve) => setTimeout(resolve, 4000));
  const asked = jest.fn(answer).mockRejectedValueOnce(new TypeError());
  Object.assign(globalThis, { fetch: asked });
  const returned = jest.fn();
  const left = jest.fn();
  appState.onReturn(returned);
  const [[, first]] = listening.mock.calls.slice(-1) as [[string, (state: AppStateStatus) => void]];
  const stop = appState.onReturn(left);
  const [[, second]] = listening.mock.calls.slice(-1) as [[string, (state: AppStateStatus) => void]];
  for (const tell of [first, second]) tell('background');
  jest.advanceTimersByTime(8 * 3_600_000);
  for (const tell of [first, second]) tell('active');
  first('background');
  jest.setSystemTime(Date.now() + 3_600_000);
  first('active');
  stop();
  await jest.advanceTimersByTimeAsync(4000);
  expect(returned).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(1000);
  expect(returned).toHaveBeenCalledTimes(1);
  expect(left).not.toHaveBeenCalled();
  jest.useRealTimers();
});
