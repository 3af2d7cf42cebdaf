import type { ReactNode } from 'react';
import { KeyframesView, type Movement } from '@/platform/motion';

const turning: Movement = {
  keyframes: { '0%': { transform: [{ rotate: '0deg' }] }, '100%': { transform: [{ rotate: '360deg' }] } },
  duration: 1000,
  curve: 'linear',
  endless: true,
};

/** Rotates its children, one turn a second. */
export const Turning = ({
  children,
  size,
}: {
  children: ReactNode;
  size: { width: number; height: number };
}) => (
  <KeyframesView movement={turning} style={size}>
    {children}
  </KeyframesView>
);
