import { renderHook } from '@testing-library/react';
import { navigationEvents, navigationTree } from '@/platform/navigation';
import { beginRecordChange } from '@/services/network/recordChanges';
import { getItemDataUrl } from '@/services/network/urls';
import { useOwnWork } from './useOwnWork';

jest.mock('@/services/navigation', () => ({ useComponentId: () => 'list' }));
jest.mock('@/platform/navigation', () => ({
  ...jest.requireActual('@/platform/navigation/events'),
  navigationTree: { visible: [] },
}));

const list = { componentId: 'list', componentName: 'List', componentType: 'Component' } as const;
const change = { url: getItemDataUrl({ application: 'task', id: 1 }), method: 'POST' };
const DAY = 86_400_000;

let sent: (() => void)[];

const show = (...ids: string[]) => Object.assign(navigationTree, { visible: ids.map((id) => ({ id })) });

const steps = {
  leave: () => show(),
  return() {
    show('list');
    navigationEvents.appeared.emit(list);
  },
  send: () => void sent.push(beginRecordChange(change)),
  answer: () => sent.shift()!(),
  sleep: () => void jest.advanceTimersByTime(DAY),
};

beforeEach(() => {
  jest.useFakeTimers();
  sent = [];
  show('list');
});
afterEach(() => jest.useRealTimers());

interface Visit {
  case: string;
  does: (keyof typeof steps)[];
  reads: number;
  reached?: boolean;
  failure?: object;
}

test.each<Visit>([
  { case: 'changes something on the screen itself', does: ['send', 'answer'], reads: 0 },
  { case: 'returns after a change', does: ['leave', 'send', 'answer', 'return'], reads: 1 },
  { case: 'returns before the answer', does: ['leave', 'send', 'return', 'answer'], reads: 1 },
  {
    case: 'ticks something off before that answer',
    does: ['leave', 'send', 'return', 'send', 'answer', 'answer'],
    reads: 0,
  },
  {
    case: 'opens the next card before that answer',
    does: ['leave', 'send', 'return', 'leave', 'answer'],
    reads: 0,
  },
  { case: 'returns twice on another day', does: ['sleep', 'return', 'return'], reads: 1 },
  { case: 'returns twice without a line', does: ['sleep', 'return', 'return'], reads: 2, reached: false },
  {
    case: 'returns twice, first to a lost answer',
    does: ['sleep', 'return', 'return'],
    reads: 2,
    failure: {},
  },
  {
    case: 'returns twice to a refusal',
    does: ['sleep', 'return', 'return'],
    reads: 1,
    failure: { status: 403 },
  },
])('who $case has the screen read $reads times', async ({ does, reads, reached, failure }) => {
  const refresh = jest.fn(() => (failure ? Promise.reject(failure) : Promise.resolve(reached)));
  const { unmount } = renderHook(() => useOwnWork(refresh));
  for (const step of does) {
    jest.advanceTimersByTime(1000);
    steps[step]();
    await Promise.resolve().then(() => {});
  }
  expect(refresh).toHaveBeenCalledTimes(reads);
  unmount();
});
