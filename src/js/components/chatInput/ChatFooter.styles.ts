import { StyleSheet } from 'react-native';
import { Color, ColorTheme, Typography } from '@/theme';

export const styles = StyleSheet.create({
  bar: {
    zIndex: 1,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: ColorTheme.BLACK_0_8,
    backgroundColor: ColorTheme.WHITE,
  },
  shadow: { position: 'absolute', top: -3, left: 0, right: 0, height: 3, pointerEvents: 'none' },
  // The icons stay next to the last line of a long text.
  row: { flexDirection: 'row', alignItems: 'flex-end', columnGap: 12, padding: 16 },
  input: {
    ...Typography.paragraph.m,
    flex: 1,
    maxHeight: 140,
    // Extends into the row's padding, so that a single line has a touch area 44 high.
    marginVertical: -10,
    paddingVertical: 10,
    paddingHorizontal: 0,
    color: ColorTheme.BLACK,
  },
  // Drawn over the button: next to it, it would narrow the input and change the text's lines.
  spinner: { ...StyleSheet.absoluteFill, backgroundColor: ColorTheme.WHITE },
  strip: { flexGrow: 0, borderBottomWidth: 1, borderBottomColor: ColorTheme.BLACK_0_8 },
  tiles: { columnGap: 8, paddingVertical: 12, paddingHorizontal: 16 },
  edited: {
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: 12,
    paddingTop: 12,
    paddingHorizontal: 16,
  },
  editedTexts: { flex: 1 },
  editedTitle: { ...Typography.label.xl, color: ColorTheme.BLUE_600P },
  editedText: { ...Typography.paragraph.s, color: Color.text.secondary },
});
