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
  const answered = jest.fn();
  const press = () => void result.current.completeTask?.().then(answered, answered);
  const settled = () => new Promise((resolve) => setTimeout(resolve, 50));
  press();
  press();
  await settled();
  expect(answered).toHaveBeenCalledTimes(1);
  press();
  await settled();
  expect(answered).toHaveBeenCalledTimes(2);
});

test('a request that is never answered holds up no other card', async () => {
  const sent = jest.spyOn(TaskCompleteNL.prototype, 'completeTask').mockReturnValue(new Promise(() => {}));
  const openCard = () => renderHook(() => useTaskCompleteActions({ taskModel })).result.current;
  void openCard().completeTask?.();
  void openCard().completeTask?.();
  await waitFor(() => expect(sent).toHaveBeenCalledTimes(2));
});
