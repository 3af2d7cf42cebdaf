/** @jest-environment node */
import { PendingChoice } from './PendingChoice';

const later = <T>() => {
  let settle: { give(value: T): void; fail(reason: unknown): void };
  const answer = new Promise<T>((give, fail) => {
    settle = { give, fail };
  });
  return { answer, ...settle! };
};

test('only the newest choice is taken, and nothing is pending afterwards', async () => {
  const choice = new PendingChoice();
  const taken: string[] = [];
  const [first, second] = [later<string>(), later<string>()];
  const all = [first, second].map(({ answer }) => choice.take(answer, (value) => taken.push(value)));
  second.give('second');
  first.give('first');
  await Promise.all(all);
  expect([taken, choice.isPending]).toEqual([['second'], false]);
});

test('a late answer, or a late failure, replaces nothing that was chosen meanwhile', async () => {
  const choice = new PendingChoice();
  const use = jest.fn();
  const [late, failing] = [later<string>(), later<string>()];
  const first = choice.take(late.answer, use);
  expect(choice.isPending).toBe(true);
  choice.cancel();
  late.give('late');
  await first;
  const second = choice.take(failing.answer, use);
  choice.cancel();
  failing.fail(new Error('late'));
  await second;
  expect([use.mock.calls, choice.isPending]).toEqual([[], false]);
});

test('a failure reaches whoever waits, and ends the choice', async () => {
  const choice = new PendingChoice();
  await expect(choice.take(Promise.reject(new Error('lost')), () => {})).rejects.toThrow('lost');
  expect(choice.isPending).toBe(false);
});
