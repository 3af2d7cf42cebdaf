import { StyleSheet } from 'react-native';
import { BorderRadius, ColorTheme, FontSizeStyles, FontStylesInter } from '@/theme';

const label = { ...FontStylesInter.Medium, ...FontSizeStyles['14_20'], color: ColorTheme.DARK_GREY };

export const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  label,
  told: label,
  text: { ...FontStylesInter.Regular, ...FontSizeStyles['14_20'], color: ColorTheme.BLACK },
  file: {
    width: 76,
    height: 64,
    borderRadius: BorderRadius.Mini,
    backgroundColor: ColorTheme.BLACK_0_04,
  },
  fields: { paddingLeft: 8, borderLeftWidth: 2, borderLeftColor: ColorTheme.BLACK_0_8 },
  field: { ...FontStylesInter.Medium, ...FontSizeStyles['12_16'], color: ColorTheme.DARK_GREY },
  comment: { width: '95%' },
  files: { ...FontStylesInter.Medium, ...FontSizeStyles['10_12'], color: ColorTheme.DARK_GREY, marginTop: 4 },
});
