import { StyleSheet } from 'react-native';
import {
  BorderRadius,
  ColorTheme,
  DEFAULT_SPACING,
  FontSizeStyles,
  FontStylesInter,
  GlobalStyles,
} from '@/theme';

export const PIN_SIZE = 40;

export const YandexCellStyle = StyleSheet.create({
  row: { columnGap: 12 },
  text: {
    ...FontStylesInter.Regular,
    ...FontSizeStyles['16_24'],
    textAlign: 'left',
    color: ColorTheme.BLACK,
  },
});

export default StyleSheet.create({
  page: { flex: 1, backgroundColor: ColorTheme.WHITE },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: 12,
    paddingHorizontal: DEFAULT_SPACING * 4,
    paddingVertical: DEFAULT_SPACING * 2,
    borderBottomWidth: 1,
    borderBottomColor: ColorTheme.BLACK_0_8,
    backgroundColor: ColorTheme.WHITE,
  },
  input: { ...GlobalStyles.FieldText, flex: 1, minWidth: 0, minHeight: 40, padding: 0 },
  content: { flex: 1, overflow: 'hidden' },
  // Moved up by 22/24 of its height, so that its tip is in the map's middle. The last 2/24 are empty.
  pin: {
    position: 'absolute',
    left: '50%',
    top: '50%',
    marginLeft: -PIN_SIZE / 2,
    marginTop: (-PIN_SIZE * 22) / 24,
    pointerEvents: 'none',
  },
  list: { ...StyleSheet.absoluteFill, backgroundColor: ColorTheme.WHITE },
  hint: { ...GlobalStyles.FieldNotSet, padding: DEFAULT_SPACING * 4, textAlign: 'center' },
  failure: { padding: DEFAULT_SPACING * 8 },
  spinner: { padding: DEFAULT_SPACING * 4 },
  loader: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(255, 255, 255, 0.3)',
    pointerEvents: 'none',
  },
  bottom: { position: 'absolute', left: 0, right: 0, pointerEvents: 'box-none' },
  locationButton: {
    position: 'absolute',
    right: DEFAULT_SPACING * 4,
    bottom: '100%',
    marginBottom: DEFAULT_SPACING * 4,
  },
  locationGround: {
    ...GlobalStyles.DefaultShadow,
    shadowColor: ColorTheme.BLACK_0_28,
    padding: 10,
    borderRadius: BorderRadius.Default,
    backgroundColor: ColorTheme.WHITE,
  },
  footer: {
    ...GlobalStyles.DefaultShadow,
    shadowColor: ColorTheme.BLACK_0_12,
    shadowOffset: { width: 0, height: -3 },
    backgroundColor: ColorTheme.WHITE,
  },
  underFooter: { position: 'absolute', top: '100%', left: 0, right: 0, backgroundColor: ColorTheme.WHITE },
});
