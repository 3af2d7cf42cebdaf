import type { ViewStyle } from 'react-native';
import { BorderRadius, ColorTheme, DEFAULT_SPACING, GlobalStyles } from '@/theme';

/** The white background of each part of the card's header. */
export const block = {
  padding: DEFAULT_SPACING * 4,
  borderRadius: BorderRadius.Medium,
  backgroundColor: ColorTheme.WHITE,
  ...GlobalStyles.CardShadow,
} satisfies ViewStyle;
