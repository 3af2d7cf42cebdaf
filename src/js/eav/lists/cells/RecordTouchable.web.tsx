import type { ComponentProps } from 'react';
import { AppearancePressable } from '@/base/appearance';
import type { RecordTouchable as Touchable } from './RecordTouchable';

/** The browser's presses do not depend on who follows the finger. */
export const RecordTouchable = ({ onPress, style, children }: ComponentProps<typeof Touchable>) => (
  <AppearancePressable holdsButtons onPress={onPress} style={style}>
    {children}
  </AppearancePressable>
);
