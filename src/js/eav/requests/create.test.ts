/** @jest-environment node */
import { DialogService } from '@/services/dialogs';
import { asFetchError } from '@/services/network';
import { session } from '@/stores/mainUser';
import type { Platform } from '../../../../local-platform/createPlatform';
import { signedInPlatform } from '../../../../test/unit/platform';
import { EavCreationNetworkLayer } from './create';

jest.mock('@/services/toasts', () => ({ localNotifyService: { showError: jest.fn(async () => {}) } }));

const CREATE = 'POST /api/eav/task/create';
const entity = { name: 'Позвонить', responsible: { relation_alias: 'user', relation_id: 1 } };
const question = jest.spyOn(DialogService, 'showDialog');

let platform: Platform;
const sent = () => platform.control.requests('/api/eav/task/create').length;

beforeEach(async () => {
  session.begin();
  platform = await signedInPlatform();
  question.mockReset();
});

const answer = (by: 'onDiscard' | 'onAccept' | 'onDismiss') =>
  question.mockImplementation((inputs) => inputs[by]?.());

test.each([
  { end: 'lost', success_status: 201 },
  { end: 'broken', success_status: 200 },
] as const)('after an answer that was $end the next try asks first', async ({ end, success_status }) => {
  const network = new EavCreationNetworkLayer({ alias: 'task', success_status });
  platform.control.answer(CREATE, end);
  const failure = await network.createModel({ entity }).catch(asFetchError);
  expect(failure).toMatchObject({ unanswered: true });
  for (const [refusal, declined] of [
    ['onAccept', 'arrived'],
    ['onDismiss', 'undecided'],
  ] as const) {
    answer(refusal);
    await expect(network.createModel({ entity })).rejects.toEqual({ declined });
  }
  expect([sent(), question.mock.calls.length]).toEqual([1, 2]);
  answer('onDiscard');
  await network.createModel({ entity }).catch(() => {});
  expect(sent()).toBe(2);
});

test.each([422, 500] as const)('after a %i the next try asks nothing', async (status) => {
  const network = new EavCreationNetworkLayer({ alias: 'task' });
  platform.control.answer(CREATE, status);
  await expect(network.createModel({ entity })).rejects.toMatchObject({ status });
  await network.createModel({ entity });
  expect([sent(), question.mock.calls.length]).toEqual([2, 0]);
});

test.each([
  { case: 'a record', reply: undefined },
  { case: 'a success that names no record', reply: { status: 201, body: {} } },
  { case: 'an empty success', reply: { status: 201, body: null } },
])('$case is made once, until another is wanted', async ({ reply }) => {
  const network = new EavCreationNetworkLayer({ alias: 'task' });
  if (reply) platform.control.answer(CREATE, reply);
  const made = await network.createModel({ entity });
  expect(await network.createModel({ entity })).toBe(made);
  expect(sent()).toBe(1);
  network.forgetMade();
  await network.createModel({ entity });
  expect(sent()).toBe(2);
});
