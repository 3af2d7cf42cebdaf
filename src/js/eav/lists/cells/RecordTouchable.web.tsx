import type { ComponentProps } from 'react';
import { AppearancePressable } from '@/base/appearance';
import type { RecordTouchable as Touchable } from './RecordTouchable';

/** In a browser, presses work the same inside gesture-handling lists. */
export const RecordTouchable = ({ onPress, style, children }: ComponentProps<typeof Touchable>) => (
  <AppearancePressable holdsButtons onPress={onPress} style={style}>
    {children}
  </AppearancePressable>
);
