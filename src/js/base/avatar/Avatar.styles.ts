/*
 * Holds the colours and fixed styles of the avatar; whatever depends on its size is added where it
 * is drawn.
 */
import { StyleSheet } from 'react-native';
import { ColorTheme, FontStylesInter } from '@/theme';

export const AvatarTheme = {
  blue: { background: ColorTheme.BLUE_600P, title: ColorTheme.WHITE },
  grey: { background: ColorTheme.EXTRA_LIGHT_GREY, title: ColorTheme.DARK_GREY },
} as const;

/**
 * The radius of 100 rounds circles up to 200 points wide. Photo and dot share a `zIndex`, so the
 * dot must be drawn later.
 */
export const avatarStyles = StyleSheet.create({
  circle: {
    backgroundColor: ColorTheme.BLACK_0_8,
    borderRadius: 100,
    alignItems: 'center',
    justifyContent: 'center',
  },
  initials: { borderRadius: 100, alignItems: 'center', justifyContent: 'center' },
  title: { ...FontStylesInter.Medium, textAlign: 'center' },
  photo: { position: 'absolute', top: 0, left: 0, zIndex: 999 },
  online: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    width: 12,
    height: 12,
    borderRadius: 6,
    borderWidth: 1,
    borderColor: ColorTheme.WHITE,
    zIndex: 999,
  },
});
