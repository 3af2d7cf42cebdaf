/*
 * Checks that a list measured while hidden asks for nothing until it is shown.
 */
import { renderHook } from '@testing-library/react';
import type { LayoutChangeEvent } from 'react-native';
import { useNearEnd } from './useNearEnd';

// Half of the view is 350: a content of 800 leaves 800 - 700 = 100 below, which is less, and 1200
// leaves 500.
test.each([
  { content: 800, asked: 1 },
  { content: 1200, asked: 0 },
])('a hidden list of $content in a view of 700 asks $asked times, once it is shown', ({ content, asked }) => {
  const ask = jest.fn();
  const { result, rerender } = renderHook((isShown) => useNearEnd(ask, isShown), { initialProps: false });
  result.current.onLayout({ nativeEvent: { layout: { height: 700 } } } as LayoutChangeEvent);
  result.current.onContentSizeChange(390, content);
  expect(ask).not.toHaveBeenCalled();
  rerender(true);
  expect(ask).toHaveBeenCalledTimes(asked);
});
