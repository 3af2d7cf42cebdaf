import { act, renderHook } from '@testing-library/react';
import type { PageHandler } from './PaginationHelper';
import { usePaginationWrapper } from './usePaginationWrapper';

test('a screen is redrawn while pages load and gets a new refresh with a new handler', async () => {
  const offsets: number[] = [];
  const listOf =
    (newItemCount: number): PageHandler<undefined> =>
    async ({ offset }) => {
      offsets.push(offset);
      return { newItemCount, data: undefined };
    };
  const { result, rerender } = renderHook(usePaginationWrapper, {
    initialProps: { pageSize: 2, handlerNewItems: listOf(2) },
  });
  expect(result.current.refreshing).toBe(true);
  const { refresh } = result.current;
  await act(async () => refresh());
  expect(result.current.loading).toBe(false);
  await act(async () => result.current.nextPage());
  expect(result.current.refresh).toBe(refresh);

  rerender({ pageSize: 2, handlerNewItems: listOf(0) });
  expect(result.current.refresh).not.toBe(refresh);
  await act(async () => result.current.refresh());
  await act(async () => result.current.nextPage());
  expect(offsets).toEqual([0, 2, 0]);
  expect(result.current.isAllLoaded.current).toBe(true);
});
