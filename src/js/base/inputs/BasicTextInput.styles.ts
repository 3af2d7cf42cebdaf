import { StyleSheet } from 'react-native';
import { ColorTheme, FontSizeStyles, FontStylesInter } from '@/theme';

export const BasicTextInputColors = {
  DefaultColor: ColorTheme.DARK_GREY,
  FocusedPressedColor: ColorTheme.Red_0_8,
  DisabledColor: ColorTheme.LIGHT_GREY,
  UnValidColor: ColorTheme.Red_600P,
  FocusedShadow: ColorTheme.BLUE_0_08,
  UnValidShadow: ColorTheme.Red_0_8,
} as const;

export const basicTextInputStyles = StyleSheet.create({
  Container: { alignItems: 'stretch' },
  ShadowContainer: { alignItems: 'stretch', backgroundColor: ColorTheme.TRANSPARENT },
  TextInput: { flexGrow: 1, flexShrink: 1, alignSelf: 'stretch', color: ColorTheme.BLACK },
  Label: { ...FontStylesInter.Medium, ...FontSizeStyles['14_20'], color: ColorTheme.BLACK, marginBottom: 4 },
});
