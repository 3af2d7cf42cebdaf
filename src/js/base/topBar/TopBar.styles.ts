import { StyleSheet } from 'react-native';
import { ColorTheme, DEFAULT_SPACING, FIVE_SPACING, FontSizeStyles, FontStylesInter } from '@/theme';

export const styles = StyleSheet.create({
  container: {
    backgroundColor: ColorTheme.WHITE,
    borderBottomWidth: 1,
    borderBottomColor: ColorTheme.TRANSPARENT,
  },
  separated: { borderBottomColor: ColorTheme.BLACK_0_8 },
  raised: {
    shadowColor: ColorTheme.BLACK,
    shadowOffset: { width: 0, height: 3 },
    shadowOpacity: 0.27,
    shadowRadius: 4.65,
    elevation: 6,
    zIndex: 999,
  },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    padding: DEFAULT_SPACING * 4,
    paddingTop: FIVE_SPACING * 2,
  },
  underStatusBar: { paddingTop: 0 },
  back: { marginRight: DEFAULT_SPACING * 4 },
  titleArea: { flex: 1 },
  title: { ...FontStylesInter.Medium, ...FontSizeStyles['20_28'], color: ColorTheme.BLACK },
  titleAboveSubtitle: FontSizeStyles['16_20'],
  subtitle: { ...FontStylesInter.Regular, ...FontSizeStyles['12_16'], color: ColorTheme.BLACK },
  rightButtons: { flexDirection: 'row', marginLeft: DEFAULT_SPACING * 4 },
  nextButton: { marginRight: FIVE_SPACING * 4 },
  closeButton: { marginLeft: FIVE_SPACING * 4 },
  search: { flex: 1, margin: -7 },
});
