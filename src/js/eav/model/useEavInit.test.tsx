import { renderHook, waitFor } from '@testing-library/react';
import { NetworkService } from '@/services/network';
import { useEavInit } from './useEavInit';

const application = (alias: string) => ({ alias, title: alias, id: 1 });

test('init data is loaded for each application that the screen shows, unless it was given', async () => {
  const request = jest.spyOn(NetworkService.prototype, 'fetch').mockImplementation(async ({ url }) => {
    const alias = url.split('/').at(-2)!;
    if (alias === 'deal') throw { status: 500, server_error: true };
    return { data: { alias, application: application(alias) } };
  });
  const { result, rerender } = renderHook(useEavInit, {
    initialProps: { application: application('bid'), dontLoadOnStart: true },
  });
  expect(request).not.toHaveBeenCalled();
  rerender({ application: application('bid'), dontLoadOnStart: false });
  await waitFor(() => expect(result.current.initData?.alias).toBe('bid'));
  rerender({ application: application('deal'), dontLoadOnStart: false });
  rerender({ application: application('task'), dontLoadOnStart: false });
  await waitFor(() => expect(result.current.initData?.alias).toBe('task'));
  expect(request.mock.calls.map(([{ url }]) => url.split('/').at(-2))).toEqual(['bid', 'deal', 'task']);
});
