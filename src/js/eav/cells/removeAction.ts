import type { AppearancePressableProps } from '@/base/appearance';

/** The icon at a field's right end that empties it. */
export const removeAction = (onPress: () => void): AppearancePressableProps => ({
  Icon: { name: 'CloseSquare', props: { width: 20, height: 20 } },
  'aria-label': 'Очистить',
  onPress,
});
