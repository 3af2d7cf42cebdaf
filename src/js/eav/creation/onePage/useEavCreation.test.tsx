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

test.each([
  { case: 'its card cannot be opened', failing: 'push' },
  { case: 'the person has left it before its card stood', failing: 'pop' },
] as const)('a form says that its record was made, and closes, when $case', async ({ failing }) => {
  runInAction(() => Object.assign(mainUserInfoStore, { user: { id: 1 } }));
  const toast = jest.spyOn(localNotifyService, 'showToast').mockResolvedValue();
  const close = jest.spyOn(NavigationService, 'pop').mockResolvedValue();
  jest.spyOn(NavigationService, 'push').mockResolvedValue('card');
  jest.spyOn(NavigationService, failing).mockRejectedValue(new Error('It is not there'));
  jest.spyOn(OnePageCreation.prototype, 'send').mockResolvedValue({ data: aRecord('deal') });

  const pageProps = {
    applicationInfo: { alias: 'deal', title: 'Сделки' },
    initData: new EAVInitApplicationData(initDataOf('deal')),
    cardDetailConfig: { componentName: 'DealCardDetail' },
  };
  const { result } = renderHook(() => useEavCreation({ formGeneratorConfig: plainForm, pageProps }), {
    wrapper: ({ children }) => <NavigationProvider value="form">{children}</NavigationProvider>,
  });
  await result.current.createCard();
  expect(toast).toHaveBeenCalledWith(expect.objectContaining({ text: 'Запись создана' }));
  expect(close).toHaveBeenCalledWith('form');
});
