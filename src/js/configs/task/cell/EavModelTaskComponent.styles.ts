import { StyleSheet } from 'react-native';
import { BorderRadius, Color, ColorTheme, Typography } from '@/theme';

export const styles = StyleSheet.create({
  row: { flexDirection: 'row', backgroundColor: ColorTheme.WHITE },
  check: { width: 52, minHeight: 44, alignItems: 'center', paddingTop: 14, paddingLeft: 8 },
  content: { flex: 1 },
  column: {
    flexDirection: 'column',
    alignItems: 'flex-start',
    rowGap: 8,
    paddingVertical: 12,
    paddingRight: 16,
  },
  title: { ...Typography.paragraph.m, maxWidth: '100%', color: ColorTheme.BLACK },
  completed: { textDecorationLine: 'line-through', color: Color.text.secondary },
  details: { flexDirection: 'row', maxWidth: '100%', columnGap: 8 },
  tags: { flexDirection: 'row', flexWrap: 'wrap', flexShrink: 1, gap: 4 },
  tag: {
    ...Typography.label.l,
    maxWidth: '100%',
    paddingVertical: 4,
    paddingHorizontal: 8,
    borderRadius: BorderRadius.Mini,
    overflow: 'hidden',
    color: ColorTheme.GREY_PRIMARY,
    backgroundColor: ColorTheme.BLACK_0_04,
  },
  overdue: { color: Color.text.error, backgroundColor: ColorTheme.Red_50 },
});
