import type { TextStyle, ViewStyle } from 'react-native';
import { DEFAULT_SPACING, FontSizeStyles, FontStylesInter } from '@/theme';

export enum EColorFullTagSize {
  Small,
  Medium,
  Large,
}
export type ColorfulTagSize = keyof typeof EColorFullTagSize;

const size = (
  paddingHorizontal: number,
  paddingVertical: number,
  borderRadius: number,
  font: keyof typeof FontSizeStyles,
): { container: ViewStyle; text: TextStyle } => ({
  container: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal,
    paddingVertical,
    borderRadius,
  },
  text: { ...FontStylesInter.Medium, ...FontSizeStyles[font] },
});

export const sizes: Record<ColorfulTagSize, ReturnType<typeof size>> = {
  Small: size(DEFAULT_SPACING, DEFAULT_SPACING / 2, 4, '10_16'),
  Medium: size(DEFAULT_SPACING * 3, DEFAULT_SPACING * 2, 8, '12_16'),
  Large: size(DEFAULT_SPACING * 3, DEFAULT_SPACING * 2, 8, '14_20'),
};
