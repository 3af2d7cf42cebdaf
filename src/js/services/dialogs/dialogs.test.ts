/** @jest-environment node */
import { NavigationService } from '@/services/navigation';
import { askBeforeLeaving, DialogService, RepeatGuard } from '.';

test('whoever waits for an answer goes on when the question cannot be shown', async () => {
  jest.spyOn(NavigationService, 'showModal').mockRejectedValue(new Error('Its script has not come'));
  const leave = jest.fn();
  await askBeforeLeaving(leave);
  expect(leave).not.toHaveBeenCalled();

  const guard = new RepeatGuard();
  const post = jest.fn().mockRejectedValue({ unanswered: true });
  await expect(guard.send(post)).rejects.toEqual({ unanswered: true });
  await expect(guard.send(post)).rejects.toEqual({ declined: 'undecided' });
  expect(post).toHaveBeenCalledTimes(1);
});

test.each([
  { look: true, declined: 'arrived' },
  { look: undefined, declined: 'undecided' },
])(
  'who does not send it again says that it has arrived only if they could look ($look)',
  async ({ look, declined }) => {
    jest.spyOn(DialogService, 'showDialog').mockImplementation(({ onAccept }) => onAccept?.());
    const guard = new RepeatGuard();
    const post = jest.fn().mockRejectedValue({ unanswered: true });
    await expect(guard.send(post)).rejects.toEqual({ unanswered: true });
    await expect(guard.send(post, async () => look)).rejects.toEqual({ declined });
  },
);
