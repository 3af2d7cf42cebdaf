import { renderHook } from '@testing-library/react';
import { runInAction } from 'mobx';
import { EAVInitApplicationData } from '@/eav/model';
import { NavigationProvider } from '@/platform/navigation';
import { NavigationService } from '@/services/navigation';
import { localNotifyService } from '@/services/toasts';
import { mainUserInfoStore } from '@/stores/mainUserInfo';
import { aRecord, initDataOf } from '../../../../../local-platform/samples';
import { plainForm } from '../../../../../test/unit/plainForm';
import { OnePageCreation } from './OnePageCreation';
import { useEavCreation } from './useEavCreation';

const create = (onSuccess?: () => void) => {
  runInAction(() => Object.assign(mainUserInfoStore, { user: { id: 1 } }));
  const pageProps = {
    applicationInfo: { alias: 'deal', title: 'Сделки' },
    initData: new EAVInitApplicationData(initDataOf('deal')),
    cardDetailConfig: { componentName: 'DealCardDetail' },
  };
  const options = { formGeneratorConfig: plainForm, pageProps, onSuccess };
  const { result } = renderHook(() => useEavCreation(options), {
    wrapper: ({ children }) => <NavigationProvider value="form">{children}</NavigationProvider>,
  });
  return result.current.createCard();
};

test.each([
  { case: 'its card cannot be opened', failing: 'push' },
  { case: 'the person has left it before its card stood', failing: 'pop' },
] as const)('a form says that its record was made, and closes, when $case', async ({ failing }) => {
  const toast = jest.spyOn(localNotifyService, 'showToast').mockResolvedValue();
  const close = jest.spyOn(NavigationService, 'pop').mockResolvedValue();
  jest.spyOn(NavigationService, 'push').mockResolvedValue('card');
  jest.spyOn(NavigationService, failing).mockRejectedValue(new Error('It is not there'));
  jest.spyOn(OnePageCreation.prototype, 'send').mockResolvedValue({ data: aRecord('deal') });

  await create();
  expect(toast).toHaveBeenCalledWith(expect.objectContaining({ text: 'Запись создана' }));
  expect(close).toHaveBeenCalledWith('form');
});

test('a screen with an ending of its own needs nothing of the reply, and says nothing', async () => {
  const toast = jest.spyOn(localNotifyService, 'showToast').mockResolvedValue();
  jest.spyOn(NavigationService, 'isInUse').mockReturnValue(true);
  jest.spyOn(OnePageCreation.prototype, 'send').mockResolvedValue({} as never);
  const end = jest.fn();
  toast.mockClear();
  await create(end);
  expect([end.mock.calls.length, toast.mock.calls]).toEqual([1, []]);
});
