import { StyleSheet } from 'react-native';
import { BorderRadius, Color, ColorTheme, Typography } from '@/theme';

const text = { color: Color.text.on_color_primary };

export const styles = StyleSheet.create({
  page: { flex: 1 },
  column: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 16, rowGap: 16 },
  bottom: { padding: 16, paddingTop: 32, rowGap: 16 },
  greeting: { ...Typography.display.m, ...text },
  status: { flexDirection: 'row', alignItems: 'center', columnGap: 12 },
  statusText: { ...Typography.label.l, ...text, textAlign: 'center' },
  bar: {
    alignSelf: 'center',
    height: 4,
    borderRadius: 2,
    overflow: 'hidden',
    backgroundColor: Color.text.on_color_secondary,
  },
  loaded: { height: '100%', backgroundColor: ColorTheme.WHITE },
  wayOut: { alignSelf: 'stretch' },
  wayOutGround: { borderRadius: BorderRadius.Default },
  wayOutText: { color: ColorTheme.BLACK },
});
