import { renderHook, waitFor } from '@testing-library/react';
import { localNotifyService } from '@/services/toasts';
import { TaskCompleteNL } from './requests';
import { useTaskCompleteActions } from './useTaskCompleteActions';

jest.mock('@/services/sheets', () => ({
  ...jest.requireActual('@/services/sheets'),
  toDefaultLoaderModalizeWithCloseCallback: async () => ({ close: () => undefined }),
}));
jest.spyOn(localNotifyService, 'showToast').mockResolvedValue();

const taskModel = { id: 8, templateId: 2202, isCompleted: false, isRelatedWithBid: false };

test('two presses before the loader covers the button are one', async () => {
  const { result } = renderHook(() => useTaskCompleteActions({ taskModel }));
  const answered: string[] = [];
  const press = (name: string) => {
    const answer = () => void answered.push(name);
    result.current.completeTask?.().then(answer, answer);
  };
  press('first');
  press('second');
  await waitFor(() => expect(answered).toContain('first'));
  press('third');
  await waitFor(() => expect(answered).toContain('third'));
  expect(answered).toEqual(['first', 'third']);
});

test('a request that is never answered holds up no other card', async () => {
  const sent = jest.spyOn(TaskCompleteNL.prototype, 'completeTask').mockReturnValue(new Promise(() => {}));
  const openCard = () => renderHook(() => useTaskCompleteActions({ taskModel })).result.current;
  void openCard().completeTask?.();
  void openCard().completeTask?.();
  await waitFor(() => expect(sent).toHaveBeenCalledTimes(2));
});
