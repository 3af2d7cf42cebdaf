import { Platform, StyleSheet } from 'react-native';
import { ColorTheme } from './colorTheme';
import { BorderRadius } from './spacing';
import { spacingClasses } from './spacingClasses';
import { FontSizeStyles, FontStylesInter } from './typography';

const blocks = StyleSheet.create({
  BlockWithBR: { backgroundColor: ColorTheme.WHITE, borderRadius: BorderRadius.Default },
  AloneTextInPage: { padding: 16, textAlign: 'center' },
  /**
   * A list that grows from its bottom end is inverted, and each of its rows is turned back. Android 13 and later freeze on
   * nested views that are turned along one axis alone (VirtualizedList.js).
   */
  VerticallyInverted: { transform: [Platform.OS === 'android' ? { scale: -1 } : { scaleY: -1 }] },
  TextWrapper: { flexGrow: 1, flexShrink: 1 },
  EmptyText: {
    ...FontStylesInter.Medium,
    ...FontSizeStyles['14_20'],
    textAlign: 'center',
    color: ColorTheme.BLACK,
  },
  CenterRow: { flexDirection: 'row', alignItems: 'center' },
  FormSeparator: { borderBottomWidth: 1, borderBottomColor: ColorTheme.BLACK_0_8 },
  FormBlockSeparator: { height: 4, backgroundColor: ColorTheme.BLACK_0_8, marginHorizontal: -16 },
  DefaultShadow: {
    shadowOffset: { width: 0, height: 3 },
    shadowOpacity: 1,
    shadowRadius: 4.65,
    shadowColor: ColorTheme.BLACK,
    elevation: 6,
  },
  CardShadow: { boxShadow: `0 0 12px ${ColorTheme.BLACK_0_12}` },
  FieldText: { ...FontStylesInter.Regular, ...FontSizeStyles['16_24'], color: ColorTheme.BLACK },
  FieldNotSet: { ...FontStylesInter.Regular, ...FontSizeStyles['16_24'], color: ColorTheme.DARK_GREY },
});

/** The shared style sheet: named blocks, and spacing classes such as `default_paddingHorizontal_4` (16). */
export const GlobalStyles = { ...blocks, ...spacingClasses };
