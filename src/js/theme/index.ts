export { Color } from './color';
export { ColorTheme } from './colorTheme';
export { DESKTOP_GRADIENT, FIRST_DESKTOP_GRADIENT_COLOR } from './desktopGradient';
export { GlobalStyles } from './globalStyles';
export {
  BorderRadius,
  DEFAULT_SPACING,
  FIVE_SPACING,
  ICON_SIZE,
  IMAGES_ASPECT_RATIO,
} from './spacing';
export { FontSizeStyles, FontStylesInter, Fonts, FSett, Typography } from './typography';
