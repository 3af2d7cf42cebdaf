import { StyleSheet } from 'react-native';
import { ColorTheme, Typography } from '@/theme';

export const shortcutStyles = StyleSheet.create({
  row: { flexDirection: 'row', columnGap: 2, paddingLeft: 8, paddingRight: 16, paddingBottom: 20 },
  button: { width: 70, height: 79, alignItems: 'center' },
  circle: {
    width: 48,
    height: 48,
    marginTop: 11,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 24,
    borderWidth: 2,
    borderColor: ColorTheme.WHITE_0_64,
    backgroundColor: ColorTheme.WHITE_0_16,
  },
  badge: {
    position: 'absolute',
    top: 6,
    right: 6,
    minWidth: 18,
    height: 18,
    paddingHorizontal: 4,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 9,
    backgroundColor: ColorTheme.WHITE,
  },
  title: {
    ...Typography.label.s,
    // The longest title is a little wider than its button.
    width: 76,
    maxWidth: 76,
    marginTop: 4,
    textAlign: 'center',
    letterSpacing: -0.5,
    color: ColorTheme.WHITE,
  },
});
