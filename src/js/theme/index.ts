export { Color } from './color';
export { ColorTheme, type ColorThemeName } from './colorTheme';
export { GlobalStyles } from './globalStyles';
export {
  BorderRadius,
  DEFAULT_SPACING,
  FIVE_SPACING,
  ICON_SIZE,
  IMAGES_ASPECT_RATIO,
  WINDOW_HEIGHT,
  WINDOW_WIDTH,
} from './spacing';
export { type FontFace, FontSizeStyles, FontStylesInter, Fonts, FSett, Typography } from './typography';
