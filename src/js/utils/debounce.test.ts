/** @jest-environment node */
import { debounce } from './debounce';

test('a burst runs once with its last call, and can be taken back or brought forward', () => {
  jest.useFakeTimers();
  const run = jest.fn();
  const call = debounce(run, 200);
  call('a');
  jest.advanceTimersByTime(199);
  call('b');
  jest.advanceTimersByTime(199);
  expect(run).not.toHaveBeenCalled();
  jest.advanceTimersByTime(1);
  expect(run.mock.calls).toEqual([['b']]);

  call('c');
  call.cancel();
  call('d');
  call.flush();
  jest.runAllTimers();
  expect(run.mock.calls).toEqual([['b'], ['d']]);
});
