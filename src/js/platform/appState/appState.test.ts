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
